#pragma once

#include "common/base/View.h"
#include "records/catalogue.h"

namespace hub {

// The secretary suggests a player for a new article of equipment.
class EquUseProp final : public View {
public:
    static void offer(int equiId, const PlayerData& player, Callback accept); // in the modal box
    EquUseProp(int equiId, const PlayerData& player, Callback accept);
};

}
