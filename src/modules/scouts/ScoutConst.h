#pragma once

// From a friend's offer with more time left than this, or so many signings, a player costs a scout call card.
struct ScoutConst {
    static constexpr int MAX_SIGNNUM = 3;
    static constexpr int freeSeconds = 1200;
};
