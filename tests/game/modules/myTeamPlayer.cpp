/*
 * Checks how a roster is ordered and who may wear an article. The roster is built from players and
 * sign-ups in the shared stores and must leave their order untouched. The wearing rules combine
 * the player's id and grade with the level of the club.
 */
#include "game/common/Stores.h"
#include "modules/myTeamPlayer/Roster.h"
#include "records/club.h"

namespace {

class RosterRules : public Stores { };

}

TEST_F(RosterRules, TheRosterListsAnXPlayerFirstThenByPriceAndLeavesTheStoreAlone)
{
    using myTeamPlayer::Roster;
    const std::tuple<int, const char*, int, const char*> squad[] {
        {1, "B", 300, "SG/SF"}, {2, "X", 100, "C"}, {3, "S", 900, "PG"}, {4, "A", 500, "SF"}};
    for (const auto& [id, grade, price, positions] : squad) {
        const Ref<PlayerData> row = player(id, grade);
        row->price = price;
        row->position = positions;
        signedUp(id);
    }
    // Number 99 is signed up without a player record and must still be listed, at the end.
    signedUp(99);
    const auto ids = [](const List<Ref<TeamPlayerData>>& players) { return idsOf(players, &TeamPlayerData::playerId); };
    // The X player leads although he is the cheapest at 100; then 900, 500 and 300 follow.
    EXPECT_EQ(ids(Roster().inOrder()), (std::vector {2, 3, 4, 1, 99}));
    // Matching ignores case, and both groups keep their former order: 4 and 1 play SF, 2 and 3 do
    // not.
    EXPECT_EQ(ids(Roster::preferring("sf", Roster().inOrder())), (std::vector {4, 1, 2, 3, 99}));
    EXPECT_EQ(ids(Player::myPlayers), (std::vector {1, 2, 3, 4, 99}));
}

TEST_F(RosterRules, WhoMayWearAnArticle)
{
    struct Case {
        int playerId;
        const char *grade, *only;
        int level;
        const char* needs;
        std::string refusal;
    };
    // The club's level is 10, so 11 is too high. Player 20 fails on both counts, yet the reserved
    // ids are named first; he must not pass as part of 205.
    const Case cases[] {{205, "B", "101,205", 10, "", ""}, {20, "B", "101,205", 11, "", "cantuse"},
        {2051, "B", "101,205", 1, "", "cantuse"}, {1, "B", "", 11, "S", "notgrade"}, {2, "S+", "", 1, "A", ""},
        {3, "N", "", 1, "A", ""}, {4, "B+", "", 1, "A", "notPlayer"}};
    Global::myTeamInfo = make<TeamData>();
    Global::myTeamInfo->grade = 10;
    for (const Case& one : cases) {
        player(one.playerId, one.grade);
        Equ::list.set(1, make<EquConfig>(1, 1, "", 3, one.level, one.needs, "", "", one.only, 0, 0, 0, 0));
        // A null result means that nothing stands in the way.
        const char* const why = myTeamPlayer::refusalToWear(one.playerId, 1);
        EXPECT_EQ(why ? why : "", one.refusal) << one.playerId;
    }
}
