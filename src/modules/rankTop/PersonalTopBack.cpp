#include "modules/rankTop/PersonalTopBack.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/lists/ClubRow.h"
#include "common/util/say.h"

namespace rankTop {

PersonalTopBack::PersonalTopBack(Ask ask)
    : RankPanel("Rank_PersonalTopBack", {"rank", "club", "level", "league", "record"}, "RefreshMsg", std::move(ask))
{
    name = "personalTop";
    addSearch(make<SearchBox>(), "InputTeamName");
}

void PersonalTopBack::initData(const TeamList& page)
{
    showPrompt();
    clearAll();
    for (const Ref<TeamData>& club : page.teamList) {
        const Ref<ClubRow> row = make<ClubRow>("Rank_PersonalRow");
        row->showPlace("rank", club->rankAll);
        row->put("logo", CommonUIGet::getTeamLogo(club->teamLogo));
        row->showClub("club", club->teamId, club->teamName);
        row->put("level", CommonUIGet::getLv(club->grade));
        row->write("league", club->leagerName->empty() ? w("noLeague") : *club->leagerName);
        row->write("record", say::record(club->allWin, club->allLoss));
        rowArr.push(row);
    }
    showRows(page.page->currPage, page.page->pageSize, "noClubs");
}

}
