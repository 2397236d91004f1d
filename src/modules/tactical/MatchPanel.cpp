#include "modules/tactical/MatchPanel.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "modules/tactical/TacticTile.h"
#include "modules/tactical/TacticalBack.h"
#include "modules/tactical/TacticalInfoTips.h"
#include "modules/tactical/TacticalMediator.h"

namespace tactical {

namespace {

constexpr int rowLength = 4;

// The guide points at the first tile: it must be one that can be chosen.
void bringChoiceToFront(int inUse)
{
    auto& table = TacticsInfo::attackArr;
    const auto choice
        = std::ranges::find_if(table, [inUse](const auto& tactic) { return tactic.curgrade != 0 && tactic.id != inUse; });
    if (choice != table.end())
        std::rotate(table.begin(), choice, choice + 1);
}

}

MatchPanel::MatchPanel(TacticalMediator& mediator, TacticalBack& back)
    : View("pkUI", "Tactical")
    , mediator_(mediator)
    , back_(back)
{
    name = "pkUI";
    place((artWidth - width()) / 2, (Global::mainHeight - height()) / 2);
    write("title", w("pkTitle"));
    write("hint", w("pkHint"));
    write("enAttLabel", w("enAtt"));
    write("enDefLabel", w("enDef"));
    write("attLabel", Global::word("Att"));
    write("defLabel", Global::word("Def"));
    onTap("mc_close", [this] { mediator_.respondToCloseBack(); });
    addButton("useKnowTac", w("scout"), [this] { mediator_.scout(); });
}

MatchPanel::~MatchPanel() = default;

void MatchPanel::fill(const MatchTactics& match)
{
    if (RookieConst::step() >= RookieConst::pk && RookieConst::step() < RookieConst::useProp)
        bringChoiceToFront(match.pkAttId);
    for (const Ref<TacticTile>& tile : std::exchange(tiles_, {}))
        tile->leave();
    fillRow("pos_btn1", TacticsInfo::attack, 0, match);
    fillRow("pos_btn2", TacticsInfo::attack, rowLength, match);
    fillRow("pos_btn3", TacticsInfo::defence, 0, match);
    fillRow("pos_btn4", TacticsInfo::defence, rowLength, match);
    showOpponent(match);
}

void MatchPanel::fillRow(const char* row, int type, int first, const MatchTactics& match)
{
    std::vector<Ref<DisplayObject>> tiles;
    for (int i = first; i < first + rowLength; ++i) {
        const TacticsInfo::Tactic& tactic = TacticsInfo::table(type)[i];
        tiles_.push_back(makeTile(type, tactic, tactic.curgrade > 0 && tactic.id == match.inUse(type)));
        tiles.push_back(tiles_.back());
    }
    ObjUtil::setMiddlePos(tiles, this, part(row));
}

Ref<TacticTile> MatchPanel::makeTile(int type, const TacticsInfo::Tactic& tactic, bool inUse)
{
    const Ref<TacticTile> tile = make<TacticTile>("PkTacticalPaneMC", type, tactic);
    tile->name = "tactical";
    tile->button = tile->learned && !inUse;
    tile->mark(inUse);
    tile->write("recommond/txt", w("recommend"));
    tile->part("bl")->visible(inUse);
    tile->part("light")->visible(tile->button);
    tile->part("normal")->visible(!tile->button);
    if (!tile->learned)
        tile->part("normal")->filters({StateUtil::grayFilter});
    tile->on(events::click, [this, tile = tile.get(), inUse] { tapped(*tile, inUse); });
    tile->on(events::rollOut, [border = tile->part("bl"), inUse] { border->visible(inUse); });
    return tile;
}

void MatchPanel::tapped(TacticTile& tile, bool inUse)
{
    tile.part("bl")->visible(true);
    const Ref<TacticalInfoTips> tip = back_.openTip(tile, tile.type, tile.id, true);
    if (tile.learned && !inUse)
        tip->offerChoice([this, type = tile.type, id = tile.id] { mediator_.switchTactic(type, id); });
}

void MatchPanel::showOpponent(const MatchTactics& match)
{
    write("enAtt", match.enAtt.name.empty() ? w("noKnow") : match.enAtt.name);
    write("enDef", match.enDef.name.empty() ? w("noKnow") : match.enDef.name);
    for (const Ref<TacticTile>& tile : tiles_)
        tile->part("recommond")->visible(TacticsInfo::recommended(tile->type, tile->id, match.against(tile->type).id));
}

}
