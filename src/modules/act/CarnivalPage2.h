#pragma once

#include "common/base/Mediator.h"
#include "modules/act/AuctionLot.h"

#include <array>

namespace act {

// The carnival's auction: four lots, and who has bid most. Its countdowns go on while it is off the screen.
class CarnivalPage2 final : public View {
public:
    explicit CarnivalPage2(Mediator& mediator);

    void refresh();
    void updateView(const BidPropsMain& auction);
    void replace(int lotId, const Ref<BidPropsData>& lot); // nothing when no lot has that id

private:
    Mediator& mediator_;
    const Ref<View> mc_content;
    std::array<Ref<AuctionLot>, 4> lots_;
};

}
