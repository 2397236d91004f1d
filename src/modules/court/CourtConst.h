#pragma once

namespace court {

struct CourtConst {
    static constexpr int activePos = 100; // what a seat card is worth, in coupons
    static constexpr int MIN_LEVEL_USE_RESTINGROOM = 9;
    static constexpr int lastPulseLevel = 10; // up to this club level a door calls for attention
    static constexpr int freeStep = 90; // of the guide: from here on the court speaks, and closes its cards itself
};

}
