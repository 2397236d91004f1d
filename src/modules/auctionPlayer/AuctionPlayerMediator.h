#pragma once

#include "common/base/Mediator.h"
#include "common/util/SecondTicks.h"
#include "records/catalogue.h"
#include "records/generic.h"
#include "records/signing.h"

class PlayerInfo;

namespace auctionPlayer {

class AuctionMCBack;
class AuctionPlayerBack;

// Shows the current auction or the one before, and asks anew after each bid, signing and change of phase.
class AuctionPlayerMediator final : public Mediator {
public:
    explicit AuctionPlayerMediator(const Ref<AuctionPlayerBack>& view);
    void onRegister() override;
    void onRemove() override { countdown_.stop(); }

    void toggle();
    void select(const Ref<BidPlayerData>& lot);
    void act(); // the main button
    void bid(int playerId, int start, int end);
    void askInfo();

private:
    void askEntry();
    void respondToAuctionEntry(Ref<BidPlayerDataList> reply);
    void respondToPlayerFlush();
    void showTime(int seconds);
    void showAuction(bool previous);
    bool inBidding() const;
    bool isOver() const;
    bool canSign() const;
    bool hadPrevious() const;
    void askBids(int bidId, int playerId);
    void respondToMyAuctionBid(Ref<MyBidPlayerMoneyData> reply, const Echo& asked);
    void respondToAuctionBid(Ref<DefaultData> reply, const Echo& asked);
    void sign();
    void respondToAuctionSignUp(Ref<DefaultData> reply);
    void respondToPlayerPriceChange(Ref<MoneyList> reply);
    void respondToPropChange();

    const Ref<AuctionPlayerBack> back_;
    Ref<AuctionMCBack> bidPanel_;
    Ref<PlayerInfo> info_;
    Ref<BidPlayerDataList> latest_;
    bool previous_ = false; // which auction is shown
    int bidId_ = 0;
    Ref<BidPlayerData> selected_;
    SecondTicks countdown_;
    bool count_down = true; // the next entry starts the countdown anew
};

}
