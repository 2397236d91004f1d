#pragma once

#include "common/base/View.h"
#include "records/hall.h"

namespace pkHall {

// The card of a club in a team room, with its starters on a half court.
class CombinationTeamInfo final : public View {
public:
    // Whether the manager may remove members just now.
    CombinationTeamInfo(const PKCombinationUser& club, bool mayRemove);

private:
    void showStarters(const std::string& players);
    void offerRemoval(const PKCombinationUser& club);
};

}
