#pragma once

#include "modules/pk/Sides.h"

namespace pk {

// A play as one sentence of markup, with the score behind it when it scored. Empty when the tables have no sentence for it.
std::string commentary(const PKWordData& word, const Sides& sides);

}
