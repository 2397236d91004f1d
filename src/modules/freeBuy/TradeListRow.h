#pragma once

#include "common/base/RowMC.h"
#include "records/market.h"

namespace freeBuy {

// The stall of one listing. The own ones are known by the club's name.
class TradeListRow final : public RowMC {
public:
    explicit TradeListRow(const Ref<TradeData>& listing);

    const Ref<TradeData> data;
    const double endsAt; // by Uptime
};

}
