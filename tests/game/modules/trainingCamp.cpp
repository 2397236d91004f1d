/*
 * Checks the price of training packs and the race of two scores up to its end.
 */
#include "modules/trainingCamp/ScoreRace.h"

#include <gtest/gtest.h>

TEST(CampRules, PacksCostWhatTheirAttemptsDoLessTheDiscount)
{
    using Price = CampConst::Price;
    // A Price holds what is paid and what is saved: ten attempts are worth 150, of which 30 are
    // taken off. Bought and new ones may come to 48 together, so 28 + 20 passes and 29 + 20 does
    // not. The largest int must be refused without an overflow in that sum.
    const std::tuple<int, int, std::optional<Price>> cases[] {{1, 0, Price {10, 0}}, {10, 0, Price {120, 30}},
        {20, 0, Price {756, 504}}, {20, 28, Price {24594, 16396}}, {20, 29, {}}, {10, 38, Price {22760, 5690}}, {10, 39, {}},
        {1, 47, Price {3810, 0}}, {1, 48, {}}, {1, -1, {}}, {20, std::numeric_limits<int>::max(), {}}};
    for (const auto& [pack, bought, price] : cases)
        EXPECT_EQ(CampConst::priceOf(pack, bought), price) << pack << " after " << bought;
}

TEST(CampRules, ARaceStartsAtItsShareAndClimbsToTheFinalScores)
{
    // With 4 of 10 seconds left, 60 per cent is shown: 22.8 of 38, rounded to 23, and 150 of 250.
    for (const auto& [seconds, mine, boss] : {std::tuple {10, 0, 0}, {4, 23, 150}, {0, 38, 250}}) {
        trainingCamp::ScoreRace race(38, 250, seconds);
        EXPECT_EQ(std::tuple(race.clock(), race.me.shown(), race.boss.shown()), std::tuple(seconds, mine, boss));
        int ticks = 0;
        for (; !race.over(); ++ticks) {
            const int before = race.me.shown();
            race.tick();
            EXPECT_GE(race.me.shown(), before);
            EXPECT_LE(race.me.shown(), 38);
        }
        // Ten ticks make a second; with 0 seconds the race is over before the first.
        EXPECT_EQ(std::tuple(ticks, race.clock(), race.me.shown(), race.boss.shown()), std::tuple(seconds * 10, 0, 38, 250));
    }
}
