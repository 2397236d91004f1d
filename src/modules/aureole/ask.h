#pragma once

#include "common/Service.h"
#include "common/base/Asker.h"

namespace aureole {

inline constexpr Asker ask {"Aureole"};

}
