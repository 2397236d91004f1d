#pragma once

#include "common/kit/buttons/SmallTabPanel.h"
#include "common/kit/buttons/SmallTabPhone.h"

// The row of equipment slots on the player screen.
class SmallTabPanelPhone final : public SmallTabPanel {
protected:
    Ref<SmallTab> makeTab(int index) const override { return make<SmallTabPhone>(index); }
};
