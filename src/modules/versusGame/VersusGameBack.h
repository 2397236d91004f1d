#pragma once

#include "common/base/View.h"

namespace versusGame {

// Holds the choice of the areas, or a game.
class VersusGameBack final : public View { };

}
