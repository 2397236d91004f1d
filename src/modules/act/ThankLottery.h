#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "records/events.h"

#include <array>

namespace act {

// The page of the lottery that is paid with hearts: eight prizes, and two ways to draw.
class ThankLottery final : public View {
public:
    explicit ThankLottery(Mediator& mediator);
    void updateLottery(const List<Ref<PrizeData>>& prizes);
    void showHeartNum();

private:
    std::array<Ref<View>, 8> cells_;
};

}
