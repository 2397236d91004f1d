#pragma once

#include "common/base/Needed.h"
#include "modules/rankTop/LeagueTopBack.h"
#include "modules/rankTop/PersonalTopBack.h"
#include "modules/rankTop/PlayerTopBack.h"
#include "modules/rankTop/RFightBack.h"
#include "modules/rankTop/RankTopBack.h"
#include "records/catalogue.h"
#include "records/generic.h"
#include "records/realGames.h"

namespace rankTop {

// The tab that shows is that of the last thing done: a tap that needs no request, or a reply. Each panel is made when it first
// shows; clubs and leagues keep their last page.
class RankTopMediator final : public Mediator {
public:
    explicit RankTopMediator(const Ref<RankTopBack>& view);
    void onRegister() override;

private:
    void showPlayers(const std::string& playerName);
    void playerRankClick();
    void respondToViewPlayerRank(Value, const std::string& playerName) { showPlayers(playerName); }
    void respondToViewPlayerInfo(Value who) { showPlayerInfo(who, moduleName); }
    void respondToSiewPlayerInfoWithAllClose(Value who);
    void showPlayerInfo(const Value& who, const std::string& asker);
    void respondToPlayerPriceChange(Ref<MoneyList> prices);
    void respondToShowKXLPlayerData(Ref<KXLScorePlayerDataList> games);

    void askClubs(int page, const std::string& teamName);
    void respondToViewTeamRank() { askClubs(1, ""); }
    void respondToTeamRank(Ref<TeamList> page, const Echo& asked);
    void showClubs();

    void askLeagues(int page, const std::string& leagueName);
    void respondToViewLeagueRank() { askLeagues(1, ""); }
    void respondToLeagueRank(Ref<LeagerList> page, const Echo& asked);
    void showLeagues();
    void respondToViewLeagueInfo(Value league);
    void respondToApplyLeague(Ref<DefaultData> reply);

    void askRankFight(int page, const std::optional<std::string>& teamName);
    void respondToRfightRank(Ref<PKAreanaRank> ranking, const Echo& asked);

    const Ref<RankTopBack> back;
    const Ref<Needed> needed_; // the page that was asked for last
    const Ref<PlayerTopBack> playertb = make<PlayerTopBack>();
    Ref<PersonalTopBack> ptb;
    Ref<LeagueTopBack> ltb;
    Ref<RFightBack> rfight;
    Ref<TeamList> tl;
    Ref<LeagerList> ll;
    int rankFightPage_ = 1; // that was asked for last
};

}
