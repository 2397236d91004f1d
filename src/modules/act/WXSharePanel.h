#pragma once

#include "common/base/BaseMC.h"

namespace act {

// Shares the game through the purchase extension. The shell hears when that is done, and the hub claims the reward.
class WXSharePanel final : public BaseMC {
public:
    explicit WXSharePanel(Mediator& mediator);
};

}
