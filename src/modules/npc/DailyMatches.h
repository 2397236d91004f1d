#pragma once

#include <array>
#include <string>

namespace npc {

// The matches of one day in one phase: the first is free, eight more are paid with an item or with coupons.
struct DailyMatches {
    using Prices = std::array<int, 8>;
    static constexpr int totalPkNum = 9;
    static constexpr int ticket = 116;
    static constexpr Prices payArr1 {8, 16, 32, 56, 88, 128, 176, 232}; // season and post-season
    static constexpr Prices payArr2 {10, 20, 40, 70, 110, 160, 220, 290}; // the tours

    int started = 0;
    Prices prices = payArr1;

    bool usedUp() const { return started >= totalPkNum; }
    int price() const; // of the next one, in coupons
    std::string label() const; // markup
};

}
