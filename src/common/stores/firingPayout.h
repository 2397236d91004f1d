#pragma once

#include <algorithm>

// What a club gets for a player whom it fires, for the question before it and for the practice server: four fifths of his price,
// and of the last fifth as much as he has stamina, unless he is hurt.
inline int firingPayout(int price, bool hurt, int power)
{
    const long long inFiveHundredths = price * (400LL + (hurt ? 0 : std::clamp(power, 0, 100)));
    return static_cast<int>((inFiveHundredths + 250) / 500);
}
