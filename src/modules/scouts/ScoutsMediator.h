#pragma once

#include "common/base/Needed.h"
#include "common/util/SecondTicks.h"
#include "modules/scouts/Offer.h"
#include "records/generic.h"

class MoneyList;
class PlayerInfo;

namespace scouts {

class ScoutLogBack;
class ScoutsBack;

// Shows one offer at a time, the club's own or a friend's, and signs from it. Both kinds come as FREEMARKET, and the last
// one to come is shown.
class ScoutsMediator final : public Mediator {
public:
    explicit ScoutsMediator(const Ref<ScoutsBack>& view);
    void onRegister() override;
    void onRemove() override { countdown_.stop(); }
    void leaving();

    void viewOffer(double teamId); // 0: the own one
    void recall();
    void tapPlayer(int playerId);
    void chooseMystery();
    void showChosen();
    void signChosen();
    void askLog();

private:
    void respondToViewMyScout() { respondToViewOtherScout(0); }
    void respondToViewOtherScout(double teamId);
    void askOffer();
    void giveUp();
    void respondToFreePlayers(Ref<MarketData> reply, const Echo& asked);
    void respondToPlayerPriceUpdate();
    void drawOffer();
    void choose(const Ref<PlayerData>& player);
    void respondToSelectPlayer() { preselects_ = true; }
    void respondToMoneyChange();
    void respondToPlayerPriceChange(Ref<MoneyList> reply);
    void respondToSignPlayer(Ref<DefaultData> reply, const Echo& asked);
    void endGuidedSigning(const std::string& playerName);
    void respondToScoutLogList(Ref<LogMarketFdListData> reply);

    const Ref<ScoutsBack> back_;
    const Ref<Needed> needed_;
    Ref<PlayerInfo> info_;
    Ref<ScoutLogBack> log_;
    double friendTeamId_ = 0; // whose offer is wanted; 0: the own one
    double shownTeamId_ = 0; // and whose is on the board, while the other has not come
    std::optional<Offer> offer_;
    Ref<PlayerData> chosen_; // the mystery player too
    Ref<Counted> recalled_; // the players whom he is asked about: the question goes when others have come
    SecondTicks countdown_;
    bool preselects_ = false; // for the guide
    int tappedOnce_ = 0; // a second tap on him opens his page
};

}
