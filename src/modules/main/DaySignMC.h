#pragma once

#include "common/base/BaseMC.h"
#include "modules/main/SignMonth.h"

namespace hub {

// The calendar of the month with its three rewards. It never changes: each answer of the server brings a new one.
class DaySignMC final : public BaseMC {
public:
    DaySignMC(const SignMonth& month, Task sign, std::function<void(int step)> claim);

private:
    void showDays(const SignMonth& month);
    void showReward(const SignMonth& month, int index);

    const std::function<void(int step)> claim_;
};

}
