#pragma once

#include "modules/swap/NewSwapHallMediator.h"
#include "modules/swap/SwapRoomMediator.h"
#include "records/requests.h"

namespace swapping {

// The frame of the module: it shows the notice board or a room, and ends a swap that was cancelled or carried out. It never asks
// for a room; the hub does, when two clubs have agreed to talk.
class SwapMediator final : public Mediator {
public:
    explicit SwapMediator(const Ref<View>& back);
    void onRegister() override;
    void onRemove() override;
    bool holdsSeat() const override { return true; }

private:
    void respondToShowNewSwapHall();
    void respondToShowSwapRoom(Ref<SwapTeamList> room);
    void respondToCancelSwap(Ref<TeamInfoShort> leaver);
    void respondToSwapSucess();
    void showBottomBar(bool shown);
    static void closeSwapRoom();

    const Ref<View> back_;
    const Ref<NewSwapHallMediator> hall_;
    const Ref<SwapRoomMediator> room_;
    Ref<View> success_; // the timers of the success are its own, and go with it
};

}
