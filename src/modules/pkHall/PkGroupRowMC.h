#pragma once

#include "common/base/RowMC.h"
#include "modules/pkHall/teamRoom.h"

namespace pkHall {

// A team room in the list: its slots side by side while it gathers, and a line for each pair once it plays.
class PkGroupRowMC final : public RowMC {
public:
    explicit PkGroupRowMC(const PKCombinationTable& room);

private:
    double showSlots(const Slots& slots); // both give their lower edge
    double showPairs(const Slots& home, const Slots& away);
    Ref<View> seatOf(const PKCombinationUser& club, bool away, bool inMatch) const;
    void addAction(const PKCombinationTable& room);
    void join();

    const int roomId_;
    const bool locked_;
};

}
