/*
 * Checks the court's rules on plain records, without opening a panel: where a player fits, which
 * drops are taken, what firing pays and why it is refused, how long the rent runs and what a
 * listing needs. The rules read static lists and fields of Player, Global and Prop, so the tests
 * fill those first and then change one condition at a time.
 */
#include "common/kit/windows/Firing.h"
#include "common/stores/FreeBuyConst.h"
#include "common/stores/Listing.h"
#include "common/stores/firingPayout.h"
#include "game/common/Stores.h"
#include "modules/court/RoomRules.h"

using namespace court;

namespace {

constexpr int star = 2779, edition = 9000108; // one person

class CourtRules : public Stores {
protected:
    CourtRules()
    {
        readWords();
        // Made anew for each test, because the tests write through both records without a check.
        Global::myTeamInfo = make<TeamData>();
        Player::teamInfo->teamPwd = make<TeamPwdData>();
    }
    static Ref<TeamPlayerData> resting(int id)
    {
        Player::roomPlayers.push(signedUp(id));
        // Relies on signedUp adding at the end of myPlayers: the last entry is taken out again, so
        // the record is left in roomPlayers alone.
        return Player::myPlayers.removeAt(Player::myPlayers.size() - 1);
    }
};

TEST_F(CourtRules, TheFirstAndTheLastSlotThatHePlaysAreLit)
{
    // First and last go by slot number, not by the order in the text: PG/SF/SG names slots 1, 4
    // and 2 and lights 1 and 4.
    const std::pair<const char*, std::vector<int>> cases[] {{"C", {3}}, {"SG/SF", {2, 4}}, {"PG/SF/SG", {1, 4}}, {"", {}}};
    const Ref<PlayerData> one = player(1);
    for (const auto& [positions, lit] : cases) {
        one->position = positions;
        EXPECT_EQ(Lineup::suiting(1), lit) << positions;
    }
    EXPECT_TRUE(Lineup::suiting(99).empty());
}

TEST_F(CourtRules, ADropNeedsATargetAndKeepsEditionsApart)
{
    // This edition holds slot 3, which decides the last four rows. The star may take that very
    // slot, as the two then trade places, but any other slot would put both on the court.
    signedUp(edition, 3);
    using enum Lineup::Drop;
    const std::tuple<Spot, Spot, Lineup::Drop> cases[] {
        {{0, 1}, {1, 2}, accepted},
        {{1, 2}, {0, 1}, accepted},
        {{1, 2}, {2, 3}, accepted},
        {{0, 1}, {4, 0}, accepted}, // a slot that lost its player
        {{0, 1}, {0, 4}, noTarget},
        {{1, 2}, {0, 0}, noTarget},
        {{1, 2}, {Spot::locked, 0}, noTarget},
        {{1, 2}, {1, 2}, noTarget},
        {{0, star}, {3, edition}, accepted},
        {{0, star}, {1, 2}, samePlayer},
        {{1, 2}, {0, star}, samePlayer},
        {{0, star}, {4, 0}, samePlayer},
    };
    for (const auto& [from, to, result] : cases)
        EXPECT_EQ(Lineup::hitTest(from, to), result) << from.playerId << " to " << to.posId << ":" << to.playerId;
}

TEST_F(CourtRules, AShiftIsHisStrengthTimesTheChangeOfHisFit)
{
    player(1)->position = "C";
    const Player::Rating rating = Player::equPlayer(1);
    const int whole = int(rating.attack) + int(rating.defence);
    // With a strength of 0 the three checks below would hold whatever the fit.
    ASSERT_GT(whole, 0);
    EXPECT_EQ(Lineup::getChangeNum(0, 3, 1), whole);
    // The fit of a C is 1 in slot 3, 0.2 in slot 1, 0.6 in slot 2 and 0 at position 0. A strength
    // of 100 would thus give +100, -80 and -60.
    EXPECT_EQ(Lineup::getChangeNum(3, 1, 1), -std::lround(whole * 0.8));
    EXPECT_EQ(Lineup::getChangeNum(2, 0, 1), -std::lround(whole * 0.6));
}

TEST_F(CourtRules, ALineupOfOnePairIsTooShortToGoOut)
{
    EXPECT_EQ(Lineup::text({{1, 201}, {3, 118}, {5, 97}}), "1:201,3:118,5:97");
    EXPECT_EQ(Lineup::text({{1, 201}, {5, 97}}), "");
}

TEST_F(CourtRules, PayoutsRoundHalvesUp)
{
    // The rows fit 80% of the price plus 20% scaled by power, and a flat 80% for the hurt: 125 at
    // power 30 is 125 × 0.86 = 107.5, paid as 108.
    const std::tuple<int, bool, int, int> cases[] {
        {100, false, 50, 90}, {100, true, 50, 80}, {100, false, 100, 100}, {125, false, 30, 108}, {101, true, 100, 81}};
    for (const auto& [price, hurt, power, paid] : cases)
        EXPECT_EQ(firingPayout(price, hurt, power), paid) << price << " " << power;
}

TEST_F(CourtRules, FiringIsRefusedForTheFirstReasonThatHolds)
{
    const Words w("Court");
    player(1, "X");
    const Ref<TeamPlayerData> one = signedUp(1);
    for (int id = 2; id <= 5; ++id)
        signedUp(id);
    Global::isPkNow = true;
    Player::teamInfo->teamPwd->lockPlayers = "1,";
    EXPECT_EQ(Firing(1).refusal(), w("noFire"));
    Global::isPkNow = false;
    EXPECT_EQ(Firing(1).refusal(), Global::word("lockPlayer"));
    // Ids are compared whole: 11 in the list does not lock player 1, so the next reason shows.
    Player::teamInfo->teamPwd->lockPlayers = "11,";
    EXPECT_EQ(Firing(1).refusal(), w("xPlayer"));
    // This lifts the refusal for grade X, but with five signed up the next one holds. A
    // time-limited player may go even then, and so may this one once a sixth has signed.
    one->fromType = 1;
    EXPECT_EQ(Firing(1).refusal(), w("notCanFire"));
    one->fromType = Player::timeLimited;
    EXPECT_EQ(Firing(1).refusal(), "");
    EXPECT_EQ(Firing(1).question(), w("timePlayer", "") + w("fewLeft", 4, 7));
    one->fromType = 1;
    signedUp(6);
    EXPECT_EQ(Firing(1).refusal(), "");
    // Player 2 has an entry from signedUp, but a player record was made for 1 alone.
    EXPECT_EQ(Firing(2).refusal(), w("unknownPlayer"));
}

TEST_F(CourtRules, TheRentIsCountedInWholeMinutesOfTheCalendar)
{
    // Seconds are dropped, so 00:00:59 counts as midnight and leaves the full day, from the leap
    // day to the first of March. A date that cannot be read gives -1, which no whole number of
    // minutes can give.
    const std::tuple<const char*, const char*, double> cases[] {{"2024-3-1 00:00", "2024-02-29 00:00:59", 86'400'000},
        {"2024-3-1 11:59:00", "2024-3-1 12:00:00", -60'000}, {"", "2024-3-1 12:00", -1}, {"soon", "2024-3-1 12:00", -1}};
    for (const auto& [until, now, left] : cases) {
        Global::wareHouseTime = until;
        Global::gameDate = now;
        EXPECT_EQ(RoomRules::getLeftTime(), left) << until;
    }
}

TEST_F(CourtRules, EditionsMeetNeitherInTheRoomNorInOneGroupOfTheSquad)
{
    resting(star);
    const Ref<TeamPlayerData> other = signedUp(edition, 3);
    // The star would replace the other edition, so the two do not meet. In the next check nobody
    // comes in, and the edition would join the star resting in the room.
    EXPECT_FALSE(RoomRules::hasTheSamePlayer({3, edition}, star));
    EXPECT_TRUE(RoomRules::hasTheSamePlayer({3, edition}, 0));
    EXPECT_TRUE(RoomRules::hasTheSamePlayer({1, 5}, star));
    EXPECT_FALSE(RoomRules::hasTheSamePlayer({0, 0}, star));
    // With the edition at position 0 the last two answers turn round: position 0 now clashes and
    // slot 1 is free of him.
    other->position = 0;
    EXPECT_TRUE(RoomRules::hasTheSamePlayer({0, 0}, star));
    EXPECT_FALSE(RoomRules::hasTheSamePlayer({1, 5}, star));
}

TEST_F(CourtRules, AListingIsCheckedInOrder)
{
    using enum Listing::Fault;
    const Ref<PlayerData> listed = player(7);
    const Ref<TeamPlayerData> entry = resting(7);
    listed->grade = "X";
    entry->fromType = Player::timeLimited;
    Player::teamInfo->teamPwd->lockPlayers = "7,";
    // Prices start at 50, and a leading blank is no fault: " 49" fails for its value, while " 50"
    // passes below.
    for (const char* const low : {"", " 49", "0", "many"})
        EXPECT_EQ((Listing {entry, low, 3}.check()), price) << low;
    // The listing holds the entry itself, so one object serves for all the checks and sees each
    // later change.
    const Listing listing {entry, " 50", 3};
    EXPECT_EQ(listing.check(), locked);
    Player::teamInfo->teamPwd->lockPlayers = "";
    EXPECT_EQ(listing.check(), gradeX);
    listed->grade = "A";
    EXPECT_EQ(listing.check(), timeLimited);
    entry->fromType = 0;
    const Ref<MyPropsData> stack = make<MyPropsData>();
    stack->id = FreeBuyConst::ticket;
    stack->num = 2;
    Prop::myPropList.push(stack);
    EXPECT_EQ(listing.check(), tickets);
    stack->num = 3;
    EXPECT_EQ(listing.check(), none);
    EXPECT_EQ(listing.request(Listing::fromRoom)["payPrice"].text(), "50");
}

TEST_F(CourtRules, FeesRoundUpAndListingsAreWholeIds)
{
    // The fee is 5% rounded up: 61 gives 3.05 and costs 4.
    for (const auto& [price, fee] : {std::pair {50, 3}, {60, 3}, {61, 4}, {99999, 5000}})
        EXPECT_EQ(FreeBuyConst::fee(price), fee);
    // The prefix 2 marks the room, and 215 without a prefix counts as not in the room. 15 must not
    // be found inside 1015 or 215.
    const Listings listings("1:5,2:1015,215,");
    EXPECT_TRUE(listings.has(5) && listings.has(215) && listings.hasInRoom(1015));
    EXPECT_FALSE(listings.has(15) || listings.hasInRoom(5) || listings.hasInRoom(215) || Listings("").has(0));
}

}
