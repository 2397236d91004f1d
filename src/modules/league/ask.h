#pragma once

#include "common/Service.h"
#include "common/base/Asker.h"

namespace league {

inline constexpr Asker ask {"League"};

}
