// The rules of the match hall and of the famous challenge, without a screen.
#include "game/common/Stores.h"
#include "modules/famousPK/FamousRules.h"
#include "modules/pkHall/HallRules.h"
#include "modules/pkHall/PKHallConst.h"
#include "modules/pkHall/teamRoom.h"

namespace {

class HallRules : public Stores { };

Ref<PKDynastyUserData> member(const std::string& name, int grade, bool owner = false)
{
    const Ref<PKDynastyUserData> slot = make<PKDynastyUserData>();
    slot->teamName = name;
    slot->grade = grade;
    slot->isRoomOwner = int(owner);
    return slot;
}

}

TEST_F(HallRules, EachLevelHasItsRoom)
{
    // The levels are the edges of the bands, as 16 and 20 for room 3. Level 51 is past the last
    // band and gets -1.
    for (const auto& [level, room] :
        {std::pair {1, 2}, {15, 2}, {16, 3}, {20, 3}, {21, 4}, {30, 4}, {31, 5}, {40, 5}, {41, 6}, {50, 6}, {51, -1}})
        EXPECT_EQ(PKHallConst::getRoomType(level), room) << level;
}

TEST_F(HallRules, TheFirstObstacleIsNamedAndFriendsAskForLess)
{
    struct Case {
        int room, players, stamina, overCap;
        bool playing;
        std::string said;
    };
    // Rows with several obstacles fix the order in which they are named: a match in progress,
    // stamina, salary cap, number of players. Room 7 passes with five players, low stamina and a
    // salary over the cap, but a match in progress still stops it.
    const Case cases[] = {{4, 7, 50, 0, false, ""}, {4, 6, 49, 1, true, "正在比赛"}, {4, 6, 49, 1, false, "体力"},
        {8, 6, 50, 1, false, "工资帽"}, {8, 6, 50, 0, false, "7名"}, {7, 5, 49, 1, false, ""}, {7, 4, 100, 0, false, "5名"},
        {7, 7, 100, 0, true, "正在比赛"}};
    readWords();
    for (const Case& one : cases) {
        Player::myPlayers = {};
        for (int id = 1; id <= one.players; ++id)
            signedUp(id)->power = id == 2 ? one.stamina : 100;
        Global::topMoney = 5000;
        // A salary equal to the cap passes; one more is refused.
        Global::totalSalary = 5000 + one.overCap;
        Global::isPkNow = one.playing;
        const std::string why = pkHall::obstacle(one.room, "createPk");
        EXPECT_TRUE(one.said.empty() ? why.empty() : why.find(one.said) != why.npos) << &one - cases << ": " << why;
    }
}

TEST_F(HallRules, ATeamRoomIsOpenOnlyWhenItSaysSo)
{
    PKCombinationTable room;
    // A passwd that was never set means locked, the same as a star.
    EXPECT_TRUE(pkHall::isLocked(room));
    room.passwd = "";
    EXPECT_FALSE(pkHall::isLocked(room));
    room.passwd = "*";
    EXPECT_TRUE(pkHall::isLocked(room));
}

TEST_F(HallRules, TheOwnRoomIsSummedUpFromItsMembers)
{
    MyPKDynastyRoomData room;
    EXPECT_EQ(*famousPK::summaryOf(room)->grade, 0);
    // The empty slot is no member with grade 0, which would pull the mean down to 21.
    room.userList = {member("甲", 30), make<PKDynastyUserData>(), member("乙", 35, true)};
    const Ref<PKDynastyRoomData> summary = famousPK::summaryOf(room);
    EXPECT_EQ(*summary->teamName, "乙");
    EXPECT_EQ(*summary->roomUserCount, 2);
    EXPECT_EQ(*summary->grade, 32);
}

TEST_F(HallRules, ASlotsBonusIsTheLastOfItsNumberAmongTheFirstFive)
{
    const Ref<PKDynastyUserData> club = member("甲", 30);
    EXPECT_FALSE(famousPK::bonusOf(*club, 2));
    club->warmUpList = make<PKDynastyWarmUpList>();
    for (const int team : {3, 1, 3, 2, 4, 5}) {
        const Ref<PKDynastyWarmUpData> games = make<PKDynastyWarmUpData>();
        games->teamNum = team;
        // The count is taken before the push, so the bonuses run from 10 to 60. Number 3 has 10
        // and 30, and slot 2 gets the later one; number 5 comes sixth, so slot 4 gets nothing.
        games->buffer = 10 * (club->warmUpList->warmUpInfo.count() + 1);
        club->warmUpList->warmUpInfo.push(games);
    }
    EXPECT_EQ(famousPK::bonusOf(*club, 2), 30);
    EXPECT_FALSE(famousPK::bonusOf(*club, 4));
}
