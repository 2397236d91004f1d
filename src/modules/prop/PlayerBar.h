#pragma once

#include "common/base/View.h"
#include "common/stores/PData.h"

namespace prop {

// The club's players with their stamina: a tap gives one of them the drink.
class PlayerBar final : public View {
public:
    PlayerBar(std::function<void(int playerId)> drink, Task close);

    void show(const PData& drink);

private:
    const std::function<void(int)> drink_;
    const Ref<Container> cards_;
};

}
