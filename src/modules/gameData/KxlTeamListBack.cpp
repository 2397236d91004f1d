#include "modules/gameData/KxlTeamListBack.h"

#include "common/base/RowMC.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

#include <cmath>

namespace gameData {

KxlTeamListBack::KxlTeamListBack(GameDataMediator& mediator, const KxlTeamList& standings)
    : BaseMC("GD_KxlTeamListBack", "GameData")
{
    name = "KXLTeamList";
    closesModule(&mediator);
    addWindow();
    mediator.addTabs(*this, GameDataMediator::teamRank);
    standings.kxlTeamList.sort([](const auto& a, const auto& b) { return *a->rank < *b->rank; });
    showArea("east", 1, standings.kxlTeamList);
    showArea("west", 2, standings.kxlTeamList);
}

void KxlTeamListBack::showArea(const std::string& area, int areaId, const List<Ref<KxlTeam>>& teams)
{
    write(area + "Title", w(area));
    write(area + "Record", w("record"));
    write(area + "Streak", w("streak"));
    const Ref<Container> column = make<Container>();
    column->name = area;
    for (const Ref<KxlTeam>& team : teams)
        if (team->areaId == areaId)
            addTeam(*column, *team);
    add(TouchScrollPane::downOver(*part(area + "txt")))->source(column);
}

void KxlTeamListBack::addTeam(Container& column, const KxlTeam& team) const
{
    const Ref<RowMC> row = make<RowMC>("GD_KxlTeamRow");
    row->name = "row";
    row->y(column.count() * row->height());
    row->part("bg")->visible(column.count() % 2 == 1);
    row->setBack(art::make("Source_ListRowLit"), 0, 0, row->width(), row->height());
    row->put("logo", CommonUIGet::getTeamLogo(std::to_string(team.teamId)));
    row->writeHtml(
        "teamname", ObjUtil::swapColor(std::to_string(team.rank) + ".", "#cccccc") + Player::getKXLTeamName(team.teamId));
    row->write("record", std::to_string(team.win) + "/" + std::to_string(team.loss));
    row->writeHtml("res", w(team.winLoss > 0 ? "evenWin" : "evenLoss", std::fabs(*team.winLoss)));
    column.add(row);
}

}
