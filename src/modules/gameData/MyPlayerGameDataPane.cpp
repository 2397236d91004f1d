#include "modules/gameData/MyPlayerGameDataPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/gradedName.h"
#include "common/kit/windows/HoverTip.h"
#include "display/Art.h"

namespace gameData {

MyPlayerGameDataPane::MyPlayerGameDataPane(GameDataMediator& mediator, const PKPlayerStatData& figures)
    : BaseMC("GD_MyPlayerGameDataPane", "GameData")
{
    name = "MyPlayerGameDataPane";
    addWindow();
    mediator.addTabs(*this, GameDataMediator::playerData);
    constexpr double share = 80, figure = 62;
    const Words shared;
    table_ = add(make<SidewaysTable>(part("scrollTxt")->bounds(),
        std::vector<SidewaysTable::Column> {{"pname", shared("PLAYER"), 176}, {"num", w("matches"), figure},
            {"tl", shared("gameShots"), share}, {"sf", shared("gameThrees"), share}, {"lb", shared("Lb"), figure},
            {"zg", shared("Zg"), figure}, {"qd", shared("Qd"), figure}, {"gm", shared("Gm"), figure},
            {"sw", shared("Sw"), figure}, {"fg", shared("Fg"), figure}, {"df", shared("Df"), figure}}));
    for (const Figures& one : inOrder(figures.statList))
        addPlayer(mediator, one);
    table_->update();
    write("note", table_->rows->count() == 0 ? shared("noLines") : w("clearNote"));
}

void MyPlayerGameDataPane::addPlayer(GameDataMediator& mediator, const Figures& figures)
{
    const PKInfoScoreData& all = *figures.totals;
    std::vector cells {gradedName(*figures.player), std::to_string(all.pkNum), average(100.0 * all.fgm, all.fga) + "%",
        average(100.0 * all.threePm, all.threePa) + "%"};
    for (const int total : {all.reb, all.ast, all.stl, all.blk, all.to, all.pf, all.pts})
        cells.push_back(average(total, all.pkNum));
    const Ref<Container> row = table_->addRow(cells);
    SidewaysTable::darken(*row, "pname");
    const Ref<Clip> cell = SidewaysTable::cellButton(*row, "pname", [this, &mediator, player = figures.player] {
        CommonUIGet::confirmBox(w("confirmClear", text::escaped(player->shortName)), this,
            [&mediator, id = player->playerid] { mediator.resetFigures(id); });
    });
    const Rect room = cell->boundsIn(nullptr);
    const Ref<Clip> icon = cell->add(art::make("PlayerDataResetBtn"));
    icon->place(room.width - icon->width(), (room.height - icon->height()) / 2);
    HoverTip::whileOver(*cell, "ClearDataTips", w("clearTips"));
}

}
