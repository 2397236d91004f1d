/*
 * Pins the boundaries of three contest rules, with values on both sides of a step.
 */
#include "modules/ladderGame/LadderConst.h"
#include "modules/league/WarConst.h"
#include "modules/vireoRankfight/RankFightConst.h"

#include <gtest/gtest.h>

TEST(Contests, ABetterRankIsOfferedMoreBlessings)
{
    for (const auto& [rank, rows] :
        {std::pair {0, 4}, {15, 4}, {16, 3}, {50, 3}, {51, 2}, {200, 2}, {201, 1}, {1000, 1}, {1001, 0}})
        EXPECT_EQ(RankFightConst::blessingsFor(rank), rows) << rank;
}

TEST(Contests, GrowthPointsGiveTheTierAndItsName)
{
    // Growth below zero still gives tier 1. The name goes one further than the tier: at 10000 the
    // tier stays 5 and the name becomes 6.
    for (const auto& [growth, tier, name] : {std::tuple {-5, 1, 1}, {719, 1, 1}, {720, 2, 2}, {1360, 3, 3}, {1839, 3, 3},
             {1840, 4, 4}, {2160, 5, 5}, {9999, 5, 5}, {10000, 5, 6}}) {
        EXPECT_EQ(LadderConst::tierOf(growth), tier) << growth;
        EXPECT_EQ(LadderConst::nameOf(growth), name) << growth;
    }
}

TEST(Contests, ARepairCostsByTheDamage)
{
    for (const auto& [blood, price] :
        {std::pair {2500, 0}, {2000, 0}, {1993, 0}, {1992, 1}, {1920, 20}, {1500, 453}, {1000, 1687}, {0, 6500}})
        EXPECT_EQ(WarConst::repairPrice(blood, false), price) << blood;
    // With true even 2000 costs 6500, the same as blood 0.
    EXPECT_EQ(WarConst::repairPrice(2000, true), 6500);
}
