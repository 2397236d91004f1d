#pragma once

#include "modules/fansSupportFight/FansPage.h"

namespace fans {

// What the five tiers of the final standing get.
class AwardPanel final : public FansPage {
public:
    AwardPanel();

private:
    Ref<View> cellOf(int tier) const;
};

}
