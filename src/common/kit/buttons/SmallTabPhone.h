#pragma once

#include "common/kit/buttons/SmallTab.h"

// The small tab of the player screen.
class SmallTabPhone final : public SmallTab {
public:
    explicit SmallTabPhone(int index = 0)
        : SmallTab(index, "Source_SmallTabPhone")
    {
    }
};
