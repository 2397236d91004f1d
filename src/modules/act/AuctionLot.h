#pragma once

#include "common/base/View.h"
#include "common/util/SecondTicks.h"
#include "records/auctions.h"

namespace act {

// One lot of the carnival's auction, with its countdown.
class AuctionLot final : public View {
public:
    AuctionLot(std::function<void(int pid)> bid, Task timeIsUp);
    void setPropItem(const Ref<BidPropsData>& lot);

    Ref<BidPropsData> data; // none at first

private:
    void showStatus();
    std::string getLessTimeStr(int seconds) const;

    const Task timeIsUp_;
    SecondTicks timer;
};

}
