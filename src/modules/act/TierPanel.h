#pragma once

#include "modules/act/EventPanel.h"
#include "modules/act/rewardTiers.h"

namespace act {

// The tiers of an event and their prizes: a table to look at.
class TierPanel final : public EventPanel {
public:
    TierPanel(Mediator& mediator, const TierEvent& event);

private:
    Ref<View> rowOf(const Tier& tier, int index, TierEvent::Counts counts) const;
};

}
