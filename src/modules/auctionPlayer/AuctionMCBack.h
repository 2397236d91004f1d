#pragma once

#include "common/base/BaseMC.h"
#include "records/signing.h"

class TouchScrollPane;

namespace auctionPlayer {

class AuctionPlayerMediator;

// The club's prices for one player, and beside them the form for more or the result.
class AuctionMCBack final : public BaseMC {
public:
    explicit AuctionMCBack(AuctionPlayerMediator& mediator);
    void show(const MyBidPlayerMoneyData& bids, bool over);
    void showTokens(); // each price costs one
    bool shows(int playerId) const { return stage() && playerId == playerId_; }

private:
    void showPrices();
    void showResult(const MyBidPlayerMoneyData& bids, const std::string& player);
    void showEntry(const std::string& player);
    void tick(bool range);
    void bid();

    AuctionPlayerMediator& mediator_;
    Ref<TouchScrollPane> grid_;
    int playerId_ = 0;
    std::vector<double> priceList_;
    bool range_ = false;
};

}
