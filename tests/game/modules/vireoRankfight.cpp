#include "modules/vireoRankfight/RankFightConst.h"

#include <gtest/gtest.h>

TEST(RankFight, ABetterRankIsOfferedMoreBlessings)
{
    for (const auto& [rank, rows] :
        {std::pair {0, 4}, {15, 4}, {16, 3}, {50, 3}, {51, 2}, {200, 2}, {201, 1}, {1000, 1}, {1001, 0}})
        EXPECT_EQ(RankFightConst::blessingsFor(rank), rows) << rank;
}
