#pragma once

#include "common/base/View.h"
#include "common/kit/figures/Typewriter.h"

namespace buildTeam {

// A secretary steps forward and speaks. The manager takes her, or listens to another one.
class SectyTalk final : public View {
public:
    SectyTalk(int id, Task start);

private:
    Typewriter typing_;
};

}
