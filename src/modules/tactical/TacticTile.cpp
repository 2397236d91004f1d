#include "modules/tactical/TacticTile.h"

#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"

namespace tactical {

TacticTile::TacticTile(std::string_view symbol, int type, const TacticsInfo::Tactic& tactic)
    : View(symbol, "Tactical")
    , type(type)
    , id(tactic.id)
    , learned(tactic.curgrade > 0)
{
    const Ref<Clip> board = art::make((type == TacticsInfo::attack ? "Att_Panel_" : "Def_Panel_") + std::to_string(id));
    put("pos_img", board);
    put("pos_level", art::make("Tactical_Level_" + std::to_string(std::clamp(tactic.curgrade, 0, TacticsInfo::topGrade))));
    write("tntxt", tactic.nm);
    ObjUtil::setButton(this);
    if (learned)
        return;
    board->name = "unlearned";
    board->filters({StateUtil::grayFilter});
    board->alpha(0.7);
    part("tntxt")->alpha(0.6);
}

void TacticTile::mark(bool inUse)
{
    const Ref<Clip> tick = inUse ? art::make("RightMc") : nullptr;
    if (tick)
        tick->name = "RightMc";
    put("pos_mark", tick);
}

}
