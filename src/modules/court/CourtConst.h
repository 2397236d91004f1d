#pragma once

namespace court {

// For how long the resting room can be rented, and for how many coupons.
struct Rent {
    const char* word;
    int days, price, reduced; // the last during the thanksgiving activity
};
inline constexpr Rent rents[] {{"oneMonth", 30, 500, 475}, {"threeMonths", 90, 1500, 1350}, {"sixMonths", 180, 3000, 2550}};

struct CourtConst {
    static constexpr int activePos = 100; // what a seat card is worth, in coupons
    static constexpr int MIN_LEVEL_USE_RESTINGROOM = 9;
    static constexpr int lastPulseLevel = 10; // up to this club level a door calls for attention
    static constexpr int freeStep = 90; // of the guide: from here on the court speaks, and closes its cards itself
};

}
