#pragma once

#include "common/base/View.h"
#include "common/util/SecondTicks.h"
#include "records/signing.h"

namespace draft {

// The ten seats of a room: large in two rows while it waits, then small in one, with the frame on the club whose turn it is.
class ClubSlots final : public View {
public:
    ClubSlots();

    void show(const std::vector<Ref<DraftUserData>>& clubs, bool waiting);
    void showTurn(double teamId, double milliseconds);
    void markGiveUp(double teamId, bool slides);

    std::function<void(const DraftUserData&)> tapped; // another club than the own

private:
    Ref<View> slotOf(double teamId) const;

    const Ref<Container> slots_;
    const Ref<View> focusMc;
    SecondTicks countTimer;
    bool turnLasts_ = false; // nothing was heard of the room since the countdown began
};

}
