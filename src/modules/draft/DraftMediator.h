#pragma once

#include "common/base/Mediator.h"
#include "modules/draft/DraftHouseMediator.h"
#include "modules/draft/DraftRoomMediator.h"

namespace draft {

// Leads from the hall into a room. A room never leads back: leaving it closes the module.
class DraftMediator final : public Mediator {
public:
    explicit DraftMediator(const Ref<View>& root);
    void onRegister() override;

private:
    void respondToOpenDraftHouse();
    void respondToLookonDraft(Bytes reply);

    const Ref<DraftHouseMediator> hall_;
    const Ref<DraftRoomMediator> room_;
};

}
