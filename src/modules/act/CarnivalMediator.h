#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "records/auctions.h"
#include "records/generic.h"

namespace act {

class Carnival;

// The carnival: its panel, the match area and the auction.
class CarnivalMediator final : public Mediator {
public:
    explicit CarnivalMediator(const Ref<View>& view);
    ~CarnivalMediator() override;

private:
    void respondToShowCarnival();
    void respondToAutumnPKCount(Ref<DefaultData> matches);
    void respondToAuctionInfo(Ref<BidPropsMain> auction);
    void respondToAuctionCurrent(Ref<BidPropsData> lot);
    void respondToAuctionUpdate(Ref<ReplaceBidPropsData> change);
    void respondToAuctionProp(Ref<DefaultData> reply);

    const Ref<View> back;
    Ref<Carnival> carnival;
};

}
