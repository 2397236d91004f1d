#pragma once

#include "common/base/View.h"
#include "common/kit/figures/Typewriter.h"

namespace npc {

// The coach and his speech box. When he has finished he offers the next step, on a button that is named after its word.
class CoachSpeakMC final : public View {
public:
    CoachSpeakMC(const std::string& html, const std::string& button, Task act);

private:
    Typewriter typing_;
};

}
