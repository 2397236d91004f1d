#pragma once

#include "common/base/View.h"
#include "modules/main/SignMonth.h"

namespace hub {

// What a reward of the calendar holds. It lies over the calendar, and goes at a press beside it.
class GetAwardMC final : public View {
public:
    GetAwardMC(const SignReward& reward, Task claim); // no claim: it cannot be had now
};

}
