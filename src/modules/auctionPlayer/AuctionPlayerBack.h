#pragma once

#include "common/base/BaseMC.h"
#include "records/signing.h"

namespace auctionPlayer {

class AuctionPlayerMediator;

// The stage with the players of one auction, the clock above them and the buttons below.
class AuctionPlayerBack final : public BaseMC {
public:
    AuctionPlayerBack();
    void init(AuctionPlayerMediator& mediator);

    enum class Caption { none, bids, result }; // under each player
    void showLots(const List<Ref<BidPlayerData>>& lots, Caption caption, bool previous);
    void showSelected(const BidPlayerData& lot, const std::string& mainLabel);

private:
    std::string captionOf(const BidPlayerData& lot, Caption caption) const;
    void label(std::string_view button, const std::string& caption);

    AuctionPlayerMediator* mediator_ = nullptr;
    std::map<const BidPlayerData*, Ref<View>> stands_;
};

}
