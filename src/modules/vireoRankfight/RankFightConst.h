#pragma once

#include <algorithm>

// The fixed numbers of the rank fight.
struct RankFightConst {
    static constexpr int freeChallenges = 10, paidChallenges = 15;
    static constexpr int rivals = 5;
    static constexpr int convertedPoints = 2500;
    static constexpr int costAfter(int paid) { return 10 + 5 * paid; }

    // The slots 0 to 3 are these for attack, 4 to 7 the same for defence.
    struct Blessing {
        int bonus, price, worstRank;
    };
    static constexpr Blessing blessings[] {{3, 2, 1000}, {6, 5, 200}, {10, 15, 50}, {15, 30, 15}};
    static constexpr int slotsAKind = 4, royalSlot = 8, mostAtOnce = 99;
    static constexpr int blessingsFor(int rank)
    {
        return int(std::ranges::count_if(blessings, [rank](const Blessing& one) { return rank <= one.worstRank; }));
    }
};
