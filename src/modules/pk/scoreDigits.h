#pragma once

#include "display/Container.h"

namespace pk {

// A score in the scoreboard's digits, side by side from the origin.
Ref<Container> scoreDigits(int score, double scale);

}
