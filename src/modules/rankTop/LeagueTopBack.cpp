#include "modules/rankTop/LeagueTopBack.h"

#include "common/base/EngineInter.h"
#include "common/base/LoginState.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/StarPane.h"
#include "common/kit/lists/ClubRow.h"
#include "common/util/RunTime.h"
#include "common/util/say.h"
#include "platform/Text.h"

namespace rankTop {

namespace {

class LeagueRow final : public ClubRow, public Lasting {
public:
    LeagueRow()
        : ClubRow("Rank_LeagueRow")
    {
        button = true;
        on(events::click, [this] { EngineInter::tell("RankTop", "viewLeagueInfo", league_); });
        stars_->scale(1.25);
        put("stars", stars_);
    }

    void init(const Ref<LeagerData>& league)
    {
        league_ = league;
        markOwn(false);
        showPlace("rank", league->rank);
        put("logo", CommonUIGet::loadLeagueLogo(text::toInt(league->leagerLogo), {.w = 48, .h = 48}));
        write("league", league->leagerName);
        stars_->initGrade(league->grade);
        write("members", std::to_string(league->currNum) + "/" + std::to_string(league->maxNum));
        showClub("leader", league->leagerTeamId, league->leagerAdminName);
        write("record", say::record(league->allWin, league->allLoss));
    }

private:
    const Ref<StarPane> stars_ = make<StarPane>();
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
