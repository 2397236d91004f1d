/*
 * Checks repair prices against the blood left: 1993 is still free, 1992 costs 1, and the flag asks
 * the full 6500 even at 2000.
 */
#include "modules/league/WarConst.h"

#include <gtest/gtest.h>

TEST(LeagueWar, ARepairCostsByTheDamage)
{
    for (const auto& [blood, price] :
        {std::pair {2500, 0}, {2000, 0}, {1993, 0}, {1992, 1}, {1920, 20}, {1500, 453}, {1000, 1687}, {0, 6500}})
        EXPECT_EQ(WarConst::repairPrice(blood, false), price) << blood;
    EXPECT_EQ(WarConst::repairPrice(2000, true), 6500);
}
