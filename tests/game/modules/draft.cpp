/*
 * Checks the draft's rules on plain values, then plays the draft room against the practice server.
 * The room tests give the server its orders before the step that depends on them, and judge by the
 * screen, the guide and the squad.
 */
#include "game/modules/signing.h"
#include "modules/draft/DraftRules.h"

namespace {

class Draft : public Signing { };

}

TEST(DraftRules, ADraftIsFreePaidOrRefused)
{
    using enum draft::Allowance::Entry;
    const struct {
        const char* draftNum;
        int freeADay;
        // draftNum holds the free and the paid drafts already made, and text that is no number
        // counts as 0. With "1|3" one free draft a day leaves nothing, while two open the door for
        // free. The small door has no free entry.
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

TEST(DraftRules, TheStripIsCutAndNeverToppedUp)
{
    std::vector<Ref<PlayerData>> pool;
    for (int i = 0; i < 40; ++i) {
        const Ref<PlayerData> player = pool.emplace_back(make<PlayerData>());
        player->position = i < 6 ? "Pf/C" : "SG";
        player->isHurt = i % 2 == 0;
    }
    EXPECT_EQ(draft::shownOf(pool, "", true).size(), 32u);
    // The strip is cut to 32 before the hurt are dropped, which leaves 16. Dropping them first
    // would leave 20.
    EXPECT_EQ(draft::shownOf(pool, "", false).size(), 16u);
    EXPECT_EQ(draft::shownOf(pool, "PF", true).size(), 6u);
    EXPECT_EQ(draft::shownOf(pool, "C", false).size(), 3u);
    EXPECT_EQ(draft::shownOf(pool, "PG", true).size(), 0u);
}

TEST_F(Draft, TheGuidesOwnLeadsOn)
{
    enterAt(RookieConst::draft, 6);
    for (const char* const way : {"tap exitBtn", "tap SignBtn"}) {
        guide->heard.clear();
        EngineInter::openPanel("Draft");
        act({"wait Draft_Room_1"});
        server.order("guide-draft");
        act({"wait WaitMsg", "wait SignBtn", "not wait DraftRoom/tabSel", way, "gone DraftHouse"});
        EXPECT_EQ(guide->heard, std::vector<std::string> {"go  "});
    }
    EXPECT_EQ(Player::myPlayers.size(), 9u);
    EXPECT_EQ(EngineInter::curBigModule, "City");
    // Holds for both ways out, also for the tap on exitBtn.
    EXPECT_FALSE(wasAsked(Service::EXITDRAFTROOM));
}

TEST_F(Draft, ShowsNewPricesAfterARefusal)
{
    arriveWithYesterdaysPrices();
    server.order("draft-place 1");
    EngineInter::openPanel("Draft");
    act({"tap Draft_Room_1/enterBtn", "wait RoundOwer 40", "tap figure#2", "read playerCard/money 7万", "tap SignBtn"});
    // The first tap is refused and signs nobody, so the count stays at 8/9. The second tap accepts
    // the new price.
    act({"see 身价刚刚变了", "pass 1", "not read playerCard/money 7万", "read pcount 8/9", "tap SignBtn", "read pcount 9/9"});
}
