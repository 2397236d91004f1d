#include "modules/rankTop/RFightBack.h"

#include "common/kit/lists/ClubRow.h"

namespace rankTop {

RFightBack::RFightBack(Ask ask)
    : RankPanel("RFightTopBack", {"rank", "club", "league", "score"}, "RFightRereshMsg", std::move(ask))
{
    name = "rfightTop";
    addSearch(make<SearchBox>(), "InputTeamName");
}

void RFightBack::initData(const PKAreanaRank& ranking, int page)
{
    clearAll();
    for (const Ref<PKAreanaRankData>& club : ranking.rankList) {
        const Ref<ClubRow> row = make<ClubRow>("RFightTopRow");
        row->showPlace("rank", club->rank);
        row->showClub("club", club->teamId, club->name);
        row->write("league", club->leagueName->empty() ? w("noLeague") : *club->leagueName);
        row->write("score", *club->sroce);
        rowArr.push(row);
    }
    showRows(page, static_cast<int>(std::ceil(ranking.countSize / double(rowsAPage))), "noClubs");
}

}
