#pragma once

#include "common/kit/windows/BoxView.h"
#include "records/catalogue.h"

namespace hub {

// The secretary suggests a player for a new article of equipment.
class EquUseProp final : public BoxView {
public:
    EquUseProp(int equiId, const PlayerData& player, Task accept);
    void offer(const Counted* owner, const Task& decline);
};

}
