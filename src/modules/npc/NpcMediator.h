#pragma once

#include "common/base/Needed.h"
#include "common/base/Renewed.h"
#include "modules/npc/DailyMatches.h"
#include "modules/npc/LeagueGameBack.h"
#include "modules/npc/speedChoice.h"
#include "records/generic.h"
#include "records/npc.h"
#include "records/roster.h"

namespace npc {

class NpcBack;
class NpcPane;
class TourMap;

// Asks for the phase of the campaign and shows its screen. There is one question; the message type of the answer names the
// phase.
class NpcMediator final : public Mediator {
public:
    explicit NpcMediator(const Ref<NpcBack>& view);
    ~NpcMediator() override;
    void onRegister() override;

    // Tests the club, names the price, and sends the request when the manager agrees.
    void startMatch(int service, const Value& params);
    void showNpcPane(int teamId) const; // to challenge it
    void viewTeam(int teamId) const; // only to look at it

    const Ref<NpcBack> npcBack;
    std::string speed = speedAtFirst; // of the next match, also when its page is made anew before it begins

private:
    void showCampaign();
    void isSelectLeagueTeam();
    void respondToMatchOver();
    void respondToTeamInfo();
    void giveUp() const;
    void showLeagueGamePage(const Ref<LeagueGameBack>& page);
    bool phaseCame(bool ofLadder = false);
    void countMatches(const DailyMatches& today);
    void pkStart();

    void respondToKxlgameMainData(Ref<DefaultData> progress);
    void respondToKxlgameBegin(Ref<DefaultData> reply, const Echo& asked);
    void respondToShowMain(Ref<PKLeagueMain> overview);
    void respondToShowFixTures(Ref<PKLeagueVsList> fixtures, const Echo& asked);
    void respondToStartLeagueGame(Ref<DefaultData> reply, const Echo& asked);
    void respondToRebackLeagueGame(Ref<DefaultData> reply, const Echo& asked);
    void respondToStartPostSeason(Ref<DefaultData> reply);
    void respondToPostSeason(Ref<PKLeagueVsInfoList> bracket);
    void respondToPostSeasonStart(Ref<DefaultData> reply);
    void respondToRestartPostSeason(Ref<DefaultData> reply, const Echo& asked);
    void respondToRestartWCMode(Bytes answer, const Echo& asked);
    void respondToStartWCMode(Ref<DefaultData> reply);
    void respondToShowNpc(Ref<PkNpcDataList> tour);
    void respondToViewTeam(Ref<TeamPlayerList> team, const Echo& asked);
    void respondToPkNpc(Ref<DefaultData> reply, const Echo& asked);
    void respondToStartVireoTeam(Ref<DefaultData> reply);

    const Ref<Needed> phase_;
    DailyMatches today_;
    Renewed counts_ {*this};
    bool outdated_ = false; // a match has ended since the screen was filled
    Ref<LeagueGameBack> season_; // while it is shown, until the plane takes off to a match
    Ref<TourMap> modeBack_, vireoBack_;
    Ref<TourMap> tour_; // the one of the two that is shown
    Ref<NpcPane> npcPane_;
};

}
