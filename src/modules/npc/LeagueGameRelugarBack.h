#pragma once

#include "common/base/View.h"
#include "records/npc.h"

namespace npc {

class LeagueGameCalendarMC;
class LeagueGameRankBack;
class NpcMediator;

// The regular season: where the club stands, whom it meets next, and both tables. It never changes; news bring a new pane.
class LeagueGameRelugarBack final : public View {
public:
    LeagueGameRelugarBack(NpcMediator& mediator, const Ref<PKLeagueMain>& data);
    ~LeagueGameRelugarBack() override;

    void showCalendar(int month, const List<Ref<PKLeagueVsDate>>& fixtures, int days);

    const int nextTeamId; // 0: the season is over

protected:
    void leftStage() override;

private:
    Ref<PKLeagueRank> addTables(); // these two give the club's own line, if it is in the table
    Ref<PKLeagueRank> initRankTabs(bool east);
    void showStanding(const PKLeagueRank& own);
    void showOpponent();
    void offerGame(bool known); // a club that is in no table cannot start it
    void showEnd(const PKLeagueRank& own);
    void startAgain();
    void closeCalendar();

    NpcMediator& mediator_;
    const Ref<PKLeagueMain> data_;
    Ref<LeagueGameRankBack> table_; // of one conference
    Ref<LeagueGameCalendarMC> calendar_;
    Weak<DisplayObject> title_; // the campaign's, which the calendar hides
    std::string nextPkDate_; // once a calendar has found the next game
};

}
