#pragma once

#include "modules/act/EventPanel.h"
#include "modules/act/rewardTiers.h"

namespace act {

struct TierEvent {
    enum Kind { firstPay, strengthening, amounts };

    std::string notification, panel;
    int activity;
    const Tiers& tiers;
    Kind kind;
    std::string theme; // of its banner
    std::string title {}, strip {}, rules {}; // keys of texts
};
const std::vector<TierEvent>& tierEvents();

// The tiers of an event and their prizes: a table to look at.
class TierPanel final : public EventPanel {
public:
    TierPanel(ActMediator& mediator, const TierEvent& event);

private:
    Ref<View> rowOf(const Tier& tier, int index, TierEvent::Kind kind) const;
};

}
