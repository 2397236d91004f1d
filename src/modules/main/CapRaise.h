#pragma once

#include "modules/main/MainConst.h"

#include <cstdlib>
#include <optional>

namespace hub {

// The next raise of the salary cap that coupons can buy.
struct CapRaise {
    static constexpr int amount = 100, most = 10;

    int price;
    int open; // what can still be bought, this raise included

    // None when all are bought.
    static std::optional<CapRaise> after(int bought)
    {
        const int done = std::max(0, (bought + amount / 2) / amount);
        if (done >= most)
            return {};
        return CapRaise {std::abs(MainConst::TOP[std::size_t(done + 1)]), (most - done) * amount};
    }
};

}
