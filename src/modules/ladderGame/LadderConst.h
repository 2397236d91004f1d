#pragma once

#include "common/stores/RookieConst.h"

#include <algorithm>

// The fixed numbers of the ladder. Its tiers count from 1.
struct LadderConst {
    static constexpr int freeGames = 2, paidGames = 2, price = 29, leastLevel = RookieConst::ladderGameBtn;
    static constexpr int tiers = 5, firstToGiveUp = 4;
    static constexpr int gradeNum[] {0, 720, 1360, 1840, 2160, 10000}; // the last is a name only
    static constexpr int winPointArr[] {2, 2, 3, 3, 4}, lossPointArr[] {0, 1, 1, 2, 2};

    static constexpr int nameOf(int growth)
    {
        return std::max(1, int(std::ranges::count_if(gradeNum, [growth](int from) { return growth >= from; })));
    }
    static constexpr int tierOf(int growth) { return std::min(nameOf(growth), tiers); }
};
