/*
 * Holds BidRules::check to its limits on prices and ranges, given three prices that cost no token
 * again.
 */
#include "modules/auctionPlayer/BidRules.h"

#include <gtest/gtest.h>

TEST(Auction, ABidTakesATokenForEachNewPrice)
{
    // From 1000 to 1052 there are 53 prices, less the three listed ones 50, which passes; 2000 to
    // 2050 makes 51 and fails.
    const struct {
        int start;
        std::optional<int> end;
        std::string fault;
        int tokens;
    } cases[] = {{500, {}, "", 1}, {99999, {}, "", 1}, {499, {}, "inputerr", 0}, {800, 700, "inputerr", 0},
        {800, 100000, "inputerr", 0}, {800, 800, "inputerr2", 0}, {1001, {}, "inputerr2", 0}, {2000, 2049, "", 50},
        {2000, 2050, "hasMax", 0}, {1000, 1052, "", 50}, {1001, 1003, "", 0}};
    for (const auto& one : cases) {
        const BidRules::Verdict verdict = BidRules::check(one.start, one.end, {1001, 1002, 1003});
        EXPECT_EQ(verdict.fault ? verdict.fault : "", one.fault) << one.start;
        EXPECT_EQ(verdict.tokens, one.tokens) << one.start;
    }
}
