#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "records/auctions.h"
#include "records/events.h"
#include "records/generic.h"

namespace act {

class Carnival;
class TierPanel;
class ThankDay;

// Opens the panel of each event, and hands the server's answers to those that exist. Closing a panel closes the module,
// except for the carnival and the two enhancement events.
class ActMediator final : public Mediator {
public:
    explicit ActMediator(const Ref<View>& view);
    ~ActMediator() override;

    void rqsGetReward(int type) const;
    void bless(const std::string& club, const std::string& message);

private:
    void respondToShowTiers(const Notification& asked);
    void respondToShowShop();
    void respondToShowWXShare();

    void respondToShowGameEnd();
    void respondToUpdateAttDef(Ref<DefaultData> reply, const Echo& asked);

    void respondToShowThankDay();
    void respondToPlayerInfo(Ref<DefaultData> blessings);
    void respondToSingleBless(Ref<DefaultData> reply);
    void respondToAutumnMainLottery(Ref<SysAtvLottoData> prizes);
    void respondToAutumnLottery(Ref<DefaultData> reply);
    void respondToPropChange();

    void respondToShowCarnival();
    void respondToAutumnPKCount(Ref<DefaultData> matches);
    void respondToAuctionInfo(Ref<BidPropsMain> auction);
    void respondToAuctionCurrent(Ref<BidPropsData> lot);
    void respondToAuctionUpdate(Ref<ReplaceBidPropsData> change);
    void respondToAuctionProp(Ref<DefaultData> reply);

    void respondToGift(Ref<DefaultData> reply);
    void respondToHalloweenGetGift(Ref<DefaultData> reply);
    void respondToSingleChange(Ref<DefaultData> reply);

    const Ref<View> back;
    std::map<std::string, Ref<TierPanel>> keptPanels_; // by their notification
    Ref<ThankDay> thank;
    Ref<Carnival> carnival;
    TimerId singleBless = 0; // runs while a blessing waits for its answer
};

}
