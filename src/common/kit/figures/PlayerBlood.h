#pragma once

#include "display/Clip.h"

// The stamina bar of a player's figure. Its colour tells from afar who needs a rest.
class PlayerBlood final : public Clip {
public:
    explicit PlayerBlood(double width = 84);
    void power(double stamina); // 0 to 100; what lies outside counts as the nearest

    const double w; // of the full bar

private:
    const Ref<Container> redblood_;
};
