#pragma once

#include "common/base/View.h"
#include "common/kit/inputs/SelectPane.h"

namespace npc {

// The choice of how fast a match plays, put into the screen's guide "speedPos". Its val() is what the server calls speedLev.
Ref<SelectPane> addSpeedChoice(View& screen);

}
