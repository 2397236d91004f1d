/*
 * Checks the edges of the ladder's tiers, with growth below 0 still in tier 1 and 10000 changing
 * only the name.
 */
#include "modules/ladderGame/LadderConst.h"

#include <gtest/gtest.h>

TEST(Ladder, GrowthPointsGiveTheTierAndItsName)
{
    for (const auto& [growth, tier, name] : {std::tuple {-5, 1, 1}, {719, 1, 1}, {720, 2, 2}, {1360, 3, 3}, {1839, 3, 3},
             {1840, 4, 4}, {2160, 5, 5}, {9999, 5, 5}, {10000, 5, 6}}) {
        EXPECT_EQ(LadderConst::tierOf(growth), tier) << growth;
        EXPECT_EQ(LadderConst::nameOf(growth), name) << growth;
    }
}
