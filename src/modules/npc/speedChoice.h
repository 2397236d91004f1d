#pragma once

#include "common/base/View.h"
#include "common/kit/inputs/SelectPane.h"

namespace npc {

// What the server calls speedLev.
inline constexpr const char* speedAtFirst = "1";

// The choice of how fast a match plays, put into the screen's guide "speedPos". It shows `speed`, and sets it.
Ref<SelectPane> addSpeedChoice(View& screen, std::string& speed);

}
