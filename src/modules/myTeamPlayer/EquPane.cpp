#include "modules/myTeamPlayer/EquPane.h"

#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/SmallTabPanelPhone.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "display/Shape.h"

namespace myTeamPlayer {

namespace {

constexpr int fewestCells = 18;
constexpr double cellWidth = 100, cellHeight = 112;

// The newest article is the one that he has just been given.
void markForTheGuide(Container& strip, const List<Ref<EquiData>>& articles)
{
    const auto newest = std::ranges::max_element(articles, {}, [](const Ref<EquiData>& article) { return article->id; });
    if (newest == articles.end())
        return;
    const Ref<Shape> unseen = strip.add(make<Shape>());
    unseen->name = "advised";
    unseen->deaf = true;
    unseen->rect(strip.children()[newest - articles.begin()]->bounds(), {0xffffff, 0});
}

}

EquPane::EquPane(Acts acts)
    : ListMC("MyTeams_EquPane", "MyTeamPlayer")
    , acts_(std::move(acts))
{
    name = "equBack";
    std::vector<std::string> titles;
    std::vector<Hear> choices;
    for (const EquKind& kind : equKinds) {
        titles.push_back(w(kind.word));
        choices.push_back([this, type = kind.type] { acts_.kindChosen(type); });
    }
    tab = add(CommonUIGet::getSmallTabsPhone(
        titles, choices, {.selected = -1, .x = part("tabPos")->x(), .y = part("tabPos")->y(), .isSelf = false}));
    tab->name = "tab";
    addButton("strongBtn", w("equWord"), [] { EngineInter::openPanel("Equ"); });
    addButton(
        "backBtn", w("toList"), [this] { leave(); }, GeneralBtn::quiet);
    scrollAcross();
}

void EquPane::showPlayer(const TeamPlayerData& entry, const Roster& club)
{
    showPlayerOn(*this, entry, club, acts_.slotTapped);
    club.isMe() ? showLock(entry.playerId) : put("lockPos", nullptr);
}

void EquPane::showLock(int playerId)
{
    const bool locked = Player::getPlayerIsLock(playerId);
    const Ref<Clip> toggle = make<Clip>("MyTeams_Lock");
    toggle->name = "PlayerLockPane";
    toggle->child<DisplayObject>(locked ? "open" : "closed")->visible(false);
    ObjUtil::partButton(toggle, acts_.lockTapped);
    HoverTip::on(
        toggle, [html = w(locked ? "openLock" : "lock")] { return html; }, 130);
    put("lockPos", toggle);
}

// Two rows, filled column by column.
void EquPane::showBag(int type, int litId, bool cardFirst)
{
    const auto kind = std::ranges::find(equKinds, type, &EquKind::type);
    write("titleTxt", kind == equKinds.end() ? "" : w(kind->word));
    tab->showTabs(static_cast<int>(kind - equKinds.begin()));

    const List<Ref<EquiData>> articles = Equ::getMyEqu(type, Equ::bag);
    write("hint", w(articles.empty() ? "bagEmpty" : cardFirst ? "tapToLook" : "tapToWear"));
    const Ref<Container> strip = make<Container>();
    for (int i = 0; i < std::max(fewestCells, articles.count()); ++i)
        strip->add(i < articles.count() ? cell(articles[i], articles[i]->id == litId) : make<Clip>("Equ_EquItemBack"))
            ->place(i / 2 * cellWidth, i % 2 * cellHeight);
    markForTheGuide(*strip, articles);
    scrollPane->source(strip);
}

Ref<Clip> EquPane::cell(const Ref<EquiData>& article, bool lit)
{
    const Ref<View> item = make<View>("MyTeams_EquItem");
    const Ref<Clip> icon = iconOf(*article);
    item->name = "equItem";
    item->put("Pic", icon);
    item->write("txt", Equ::list[article->equiId]->name);
    if (lit)
        ObjUtil::addLight(icon);
    return ObjUtil::partButton(item, [this, article] { acts_.itemTapped(article); });
}

}
