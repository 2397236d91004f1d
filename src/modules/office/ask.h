#pragma once

#include "common/Service.h"
#include "common/base/Asker.h"

namespace office {

inline constexpr Asker ask {"Office"};

}
