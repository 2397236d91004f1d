#pragma once

#include "common/base/View.h"
#include "records/npc.h"

namespace npc {

class LeagueGameRelugarBack;
class NpcMediator;
class PlainMC;

// The map of the league with one of three things on it: the choice of a conference, the regular season or the post-season.
class LeagueGameBack final : public View {
public:
    enum class Start { withCoach, atOnce };
    LeagueGameBack(NpcMediator& mediator, Start start);
    LeagueGameBack(NpcMediator& mediator, const Ref<PKLeagueMain>& season);
    LeagueGameBack(NpcMediator& mediator, const PKLeagueVsInfoList& bracket);
    ~LeagueGameBack() override;

    void showRelugarCalendar(int month, const PKLeagueVsList& fixtures);
    void takeOff(); // a game has begun: the season's pane goes, and the plane flies to the opponent

private:
    explicit LeagueGameBack(NpcMediator& mediator);
    void drawTeams();
    void showChoice();
    void showPostSeasonResult(bool champion, int placing);
    void letCoachStepAside();

    NpcMediator& mediator_;
    Ref<View> coach_;
    Ref<LeagueGameRelugarBack> pane_;
    Ref<PlainMC> plainMc_;
};

}
