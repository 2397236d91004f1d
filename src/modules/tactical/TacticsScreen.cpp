#include "modules/tactical/TacticsScreen.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/stores/RookieConst.h"
#include "display/Art.h"
#include "engine/PadTest.h"
#include "modules/tactical/CoachPanel.h"
#include "modules/tactical/TacticTile.h"
#include "modules/tactical/TacticalBack.h"
#include "modules/tactical/TacticalInfoTips.h"
#include "modules/tactical/TacticalMediator.h"

namespace tactical {

namespace {

enum { attackTab, defenceTab, coachTab };
constexpr int tilesInRow = 4, tileRows = 2;

}

TacticsScreen::TacticsScreen(TacticalMediator& mediator, TacticalBack& back)
    : View("Tac_TacticalBack", "Tactical")
    , mediator_(mediator)
    , back_(back)
    , focus_(art::make("Tactical_focus"))
{
    name = "tacticsScreen";
    const Ref<CommBg> window = CommonUIGet::addCommBg(
        this,
        [this] {
            mediator_.sendDefaults();
            back_.beClose();
        },
        w("title"));
    tabs_ = add(CommonUIGet::getTabs({w("attTac"), w("defTac"), w("coach")},
        {[this] { showTab(attackTab); }, [this] { showTab(defenceTab); }, [this] { showCoach(); }},
        {.selected = defenceTab, .x = window->pos_top->x(), .y = window->pos_top->y()}));
    add(make<Container>())->name = "attPanel";
    add(make<Container>())->name = "defPanel";
    write("mc_defualt/defmsg", w("DefInfo"));
    write("mtxt", w("MsgInfo"));
    optBtn_ = addButton("optBtn", w("tacticalSel"), [this] { act(); });
    focus_->name = "focus";
    focus_->deaf = true;
}

TacticsScreen::~TacticsScreen() = default;

// --- Tabs -----------------------------------------------------------------------------------------------------------

void TacticsScreen::showTactics(int type)
{
    showTab(type == TacticsInfo::attack ? attackTab : defenceTab);
}

void TacticsScreen::showCoach()
{
    coachPanel();
    showTab(coachTab);
}

const Ref<CoachPanel>& TacticsScreen::coachPanel()
{
    if (!coachPanel_)
        coachPanel_ = add(make<CoachPanel>(*mediator_.coaches));
    return coachPanel_;
}

void TacticsScreen::showTab(int index)
{
    tabs_->showTabs(index);
    grid(TacticsInfo::attack)->visible(index == attackTab);
    grid(TacticsInfo::defence)->visible(index == defenceTab);
    if (coachPanel_)
        coachPanel_->visible(index == coachTab);
    part("mc_defualt")->visible(index != coachTab);
    part("mtxt")->visible(index != coachTab);
    clearSelection();
}

// --- The grids ------------------------------------------------------------------------------------------------------

Ref<Container> TacticsScreen::grid(int type) const
{
    return part<Container>(type == TacticsInfo::attack ? "attPanel" : "defPanel");
}

void TacticsScreen::fill()
{
    clearSelection();
    const Rect area = part("area")->bounds();
    const double across = area.width / tilesInRow, down = area.height / tileRows;
    for (const int type : {TacticsInfo::attack, TacticsInfo::defence}) {
        const Ref<Container> tiles = grid(type);
        tiles->clear();
        for (const TacticsInfo::Tactic& tactic : TacticsInfo::table(type)) {
            const int column = tiles->count() % tilesInRow, row = tiles->count() / tilesInRow;
            const Ref<TacticTile> tile = tiles->add(make<TacticTile>("Tactical_bg", type, tactic));
            tile->name = (type == TacticsInfo::attack ? "att" : "def") + std::to_string(tactic.id);
            tile->place(
                area.x + column * across + (across - tile->width()) / 2, area.y + row * down + (down - tile->height()) / 2);
            const int cap = TacticsInfo::getMaxProByTactical(type, tactic.id, tactic.curgrade);
            tile->part("bar")->scaleX(cap == 0 ? 0 : std::clamp(double(tactic.val) / cap, 0.0, 1.0));
            tile->on(events::click, [this, tile = tile.get()] { tapped(*tile); });
        }
        markDefault(type);
    }
}

void TacticsScreen::markDefault(int type)
{
    for (const Ref<DisplayObject>& child : grid(type)->children())
        if (const Ref<TacticTile> tile = child.as<TacticTile>())
            tile->mark(tile->id == mediator_.defaultOf(type));
}

// --- Choosing and studying ------------------------------------------------------------------------------------------

void TacticsScreen::tapped(TacticTile& tile)
{
    if (!TacticsInfo::filled) // a match that was watched meanwhile has reset the tables
        return mediator_.load();
    select(tile);
    if (std::exchange(firstTap_, tile.name) != tile.name) {
        back_.openTip(tile, tile.type, tile.id, false);
        return;
    }
    firstTap_.clear();
    act();
}

void TacticsScreen::select(TacticTile& tile)
{
    selected_ = &tile;
    focus_->place(tile.x(), tile.y());
    tile.parent()->insert(focus_, 0);
    optBtn_->text(tile.learned ? w("tacticalSel") : w("tacticalStudy"));
    optBtn_->visible(true);
    guideToStudy(!tile.learned);
}

void TacticsScreen::guideToStudy(bool studies)
{
    if (!arrow_ && studies && RookieConst::step() == RookieConst::learnTactical) {
        const Rect button = optBtn_->bounds();
        arrow_ = art::make("NEW_ARROW");
        arrow_->name = "arrow";
        arrow_->deaf = true;
        arrow_->rotation(180);
        arrow_->place(button.x + button.width / 2, button.y);
        PadTest::hideChatTag();
    }
    if (arrow_ && studies)
        add(arrow_);
    else if (arrow_)
        arrow_->leave();
}

void TacticsScreen::act()
{
    const Ref<TacticTile> tile = selected_;
    if (!tile->learned && !TacticsInfo::filled) // as in tapped(): the tables have its price
        return mediator_.load();
    back_.closeTip();
    clearSelection();
    if (!tile->learned)
        return mediator_.studyTactical(tile->type, tile->id);
    mediator_.chooseDefault(tile->type, tile->id);
    markDefault(tile->type);
}

void TacticsScreen::clearSelection()
{
    selected_ = nullptr;
    focus_->leave();
    optBtn_->visible(false);
    guideToStudy(false);
}

}
