#include "modules/rankTop/LeagueTopBack.h"

#include "common/base/LoginState.h"
#include "common/base/tell.h"
#include "common/kit/cards/LeagueSheet.h"
#include "common/kit/lists/ClubRow.h"
#include "common/util/RunTime.h"
#include "common/util/say.h"

namespace rankTop {

namespace {

class LeagueRow final : public ClubRow, public Lasting {
public:
    LeagueRow()
        : ClubRow("Rank_LeagueRow")
    {
        button = true;
        on(events::click, [this] { tell("RankTop", "viewLeagueInfo", league_); });
    }

    void init(const Ref<LeagerData>& league)
    {
        league_ = league;
        markOwn(false);
        showPlace("rank", league->rank);
        put("logo", LeagueSheet::logo(league->leagerLogo));
        write("league", league->leagerName);
        put("stars", LeagueSheet::stars(league->grade));
        write("members", LeagueSheet::members(*league));
        showClub("leader", league->leagerTeamId, league->leagerAdminName);
        write("record", say::record(league->allWin, league->allLoss));
    }

private:
    Ref<LeagerData> league_;
};

auto& leagueRows = perLogin<std::vector<Ref<LeagueRow>>>();

}

LeagueTopBack::LeagueTopBack(Ask ask)
    : RankPanel("Rank_LeagueTopBack", {"rank", "league", "level", "members", "leader", "record"}, "RefreshMsg", std::move(ask))
{
    name = "leagueTop";
    addSearch(make<SearchBox>(), "InputleagueName");
}

void LeagueTopBack::initData(const LeagerList& page)
{
    showPrompt();
    clearAll2();
    for (const Ref<LeagerData>& league : page.leagerList) {
        if (leagueRows.size() == rowArr.size())
            leagueRows.push_back(make<LeagueRow>());
        const Ref<LeagueRow> row = leagueRows[rowArr.size()];
        row->init(league);
        rowArr.push(row);
    }
    showRows(page.page->currPage, page.page->pageSize, "noLeagues");
}

}
