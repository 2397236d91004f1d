#pragma once

#include "common/base/Mediator.h"
#include "display/Clip.h"

namespace buildTeam {

// Eight secretaries behind the press table. The chosen one stands in the light and, at a tap, introduces herself.
class InitSectyMC final : public Clip {
public:
    InitSectyMC(const Mediator& words, int chosen, Task back, Task start);
    int chosen() const { return chosen_; }

private:
    void choose(int id);

    const Mediator& words_;
    const Task start_;
    int chosen_ = 0;
};

}
