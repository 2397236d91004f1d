#pragma once

#include "common/base/Mediator.h"
#include "modules/draft/DraftHouseMediator.h"
#include "modules/draft/DraftRoomMediator.h"
#include "modules/draft/GuidedRoom.h"

namespace draft {

// Leads from the hall into a room. A room never leads back: leaving it closes the module.
class DraftMediator final : public Mediator {
public:
    explicit DraftMediator(const Ref<View>& root);
    void onRegister() override;
    bool holdsSeat() const override { return room_->shown(); }

private:
    void respondToOpenDraftHouse();
    void respondToLookonDraft(Bytes reply, const Echo& asked);
    void showRoom(const Ref<DraftOneData>& room);
    void respondToRookieRoomList(Ref<DefaultData> pool);

    const Ref<DraftHouseMediator> hall_;
    const Ref<DraftRoomMediator> room_;
    const Ref<GuidedRoom> guided_;
};

}
