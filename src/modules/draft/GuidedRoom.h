#pragma once

#include "modules/draft/RoomMediator.h"

namespace draft {

// The guide's draft. No server runs it: it is played here, over the hall, and only its pick is real.
class GuidedRoom final : public RoomMediator {
public:
    explicit GuidedRoom(const Ref<View>& root)
        : RoomMediator("guidedRoom", root)
    {
    }
    void begin(const std::string& pool);

private:
    void choosePlayer(const Ref<PlayerData>& player, bool free) override;
    void exitDraftRoom() override;
};

}
