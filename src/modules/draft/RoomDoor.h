#pragma once

#include "common/base/View.h"
#include "common/util/SecondTicks.h"
#include "records/signing.h"

namespace draft {

class DraftHouseMediator;

// One room of the hall, in one state: a new state gets a new door.
class RoomDoor final : public View {
public:
    RoomDoor(DraftHouseMediator& hall, const Ref<DraftData>& room, int oldState);

    // While clubs come and go, a finger that is on the button stays on it. False when the button changes, or the state.
    bool follow(const Ref<DraftData>& now);

    Ref<DraftData> room;

private:
    void standOpen(bool swings);
    void offer(const std::string& caption, const Task& act, std::string_view art);
    void countTime(double milliseconds);
    void showWait(double milliseconds);

    SecondTicks countdown_;
};

}
