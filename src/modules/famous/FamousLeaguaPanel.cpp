#include "modules/famous/FamousLeaguaPanel.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/LeagueSheet.h"
#include "common/util/say.h"
#include "modules/famous/categories.h"
#include "records/club.h"

namespace famous {

FamousLeaguaPanel::FamousLeaguaPanel(const HOFRankLeagueData& hall)
    : TopPanel("FamousLeaguaPanel", category::leagues)
{
    for (const Ref<HOFRankTopData>& league : hall.topList)
        addRow(teamTopRow5(*league), [this, id = ObjUtil::toNumber(league->id)] { askLeague(id); });
    showRows(false);
    addButton("card/joinBtn", w("join"), [this] { apply(shown_); });
    part("card")->visible(false);
    write("hint", hall.topList.empty() ? "" : w("pickLeague"));
    if (hall.leagerData)
        showData(*hall.leagerData);
}

void FamousLeaguaPanel::showData(const LeagerData& league)
{
    shown_ = league.leagerId;
    write("hint", "");
    part("card")->visible(true);
    put("card/logo", LeagueSheet::logo(league.leagerLogo));
    put("card/stars", LeagueSheet::stars(league.grade));
    write("card/name", league.leagerName);
    write("card/leader", w("leader", league.leagerAdminName));
    write("card/members", w("members", LeagueSheet::members(league)) + "　" + say::record(league.allWin, league.allLoss));
    part("card/joinBtn")->visible(Global::myTeamInfo->leagerID == 0);
}

}
