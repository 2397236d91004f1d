#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "records/generic.h"

namespace act {

class TierPanel;

// Opens the panels that show what an event gives; thanksgiving and carnival have mediators of their own. Closing a panel
// closes the module, except for the carnival and the two enhancement events.
class ActMediator final : public Mediator {
public:
    explicit ActMediator(const Ref<View>& view);
    ~ActMediator() override;

private:
    void respondToShowTiers(const Notification& asked);
    template <class Panel>
    void respondToShow();

    void respondToUpdateAttDef(Ref<DefaultData> reply, const Echo& asked);
    void respondToGift(Ref<DefaultData> reply);
    void respondToHalloweenGetGift(Ref<DefaultData> reply);
    void respondToSingleChange(Ref<DefaultData> reply);

    const Ref<View> back;
    std::map<std::string, Ref<TierPanel>> keptPanels_; // by their notification
};

}
