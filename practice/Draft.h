#pragma once

#include "practice/Club.h"

namespace practice::draft {

// Opens the guide's own draft room in the hall that the manager has before him. Its one pick costs nothing.
void guide(const Club& club);

}
