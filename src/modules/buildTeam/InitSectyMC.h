#pragma once

#include "common/base/View.h"

namespace buildTeam {

// Eight secretaries behind the press table. The chosen one stands in the light and, at a tap, introduces herself.
class InitSectyMC final : public View {
public:
    InitSectyMC(int chosen, Task back, Task start);
    int chosen() const { return chosen_; }

private:
    void choose(int id);

    const Task start_;
    int chosen_ = 0;
};

}
