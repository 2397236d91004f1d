#pragma once

#include "common/kit/buttons/GeneralBtn.h"

namespace buildTeam {

// A text button in the middle of its place in the art.
Ref<GeneralBtn> addButton(
    Container& screen, const char* place, const char* caption, Task act, const char* art = "Source_GeneralBtn");

}
