// The rules of scout, draft and auction that are tables.
#include "game/modules/road.h"
#include "modules/auctionPlayer/BidRules.h"
#include "modules/draft/DraftRules.h"

TEST(SigningRules, ADraftIsFreePaidOrRefused)
{
    using enum draft::Allowance::Entry;
    // Before the bar stand the free drafts used, after it the paid ones; what is no number counts
    // as 0. So "1|2" can still pay and "1|3" cannot, unless a second free draft a day opens the
    // door again. The small door takes no free entry.
    const struct {
        const char* draftNum;
        int freeADay;
        draft::Allowance::Entry door, smallDoor;
    } cases[] = {{"", 1, free, paid}, {"1", 1, paid, paid}, {"x|3", 1, free, nonePaidLeft}, {"1|2", 1, paid, paid},
        {"1|3", 1, noneLeft, noneLeft}, {"1|3", 2, free, nonePaidLeft}};
    for (const auto& one : cases) {
        draft::Allowance allowance = draft::Allowance::of(one.draftNum);
        allowance.freeDraftNum = one.freeADay;
        EXPECT_EQ(allowance.entry(false), one.door) << one.draftNum;
        EXPECT_EQ(allowance.entry(true), one.smallDoor) << one.draftNum;
    }
}

TEST(SigningRules, TheStripIsCutAndNeverToppedUp)
{
    std::vector<Ref<PlayerData>> pool;
    // The first six play Pf/C and the other 34 SG; those with an even index are hurt, 20 in all.
    for (int i = 0; i < 40; ++i) {
        const Ref<PlayerData> player = pool.emplace_back(make<PlayerData>());
        player->position = i < 6 ? "Pf/C" : "SG";
        player->isHurt = i % 2 == 0;
    }
    EXPECT_EQ(draft::shownOf(pool, "", true).size(), 32u);
    // The strip is cut to 32 before the hurt are taken out: 16 are left, though the pool has 20
    // fit players.
    EXPECT_EQ(draft::shownOf(pool, "", false).size(), 16u);
    // Case does not matter, "PF" finds "Pf/C".
    EXPECT_EQ(draft::shownOf(pool, "PF", true).size(), 6u);
    EXPECT_EQ(draft::shownOf(pool, "C", false).size(), 3u);
    EXPECT_EQ(draft::shownOf(pool, "PG", true).size(), 0u);
}

TEST(SigningRules, ABidTakesATokenForEachNewPrice)
{
    // A token goes for each price in the range that is not already bid: 1000 to 1052 are 53 prices
    // less the three held, so 50, which is the most allowed. A range wholly held costs 0 and is no
    // fault, but a single held price is.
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
