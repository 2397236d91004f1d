// The rules of the match hall, without a screen.
#include "game/common/Stores.h"
#include "modules/pkHall/HallRules.h"
#include "modules/pkHall/PKHallConst.h"
#include "modules/pkHall/teamRoom.h"

namespace {

class HallRules : public Stores { };

}

TEST_F(HallRules, EachLevelHasItsRoom)
{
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
    const Case cases[] = {{4, 7, 50, 0, false, ""}, {4, 6, 49, 1, true, "正在比赛"}, {4, 6, 49, 1, false, "体力"},
        {8, 6, 50, 1, false, "工资帽"}, {8, 6, 50, 0, false, "7名"}, {7, 5, 49, 1, false, ""}, {7, 4, 100, 0, false, "5名"},
        {7, 7, 100, 0, true, "正在比赛"}};
    readWords();
    for (const Case& one : cases) {
        Player::myPlayers = {};
        for (int id = 1; id <= one.players; ++id)
            signedUp(id)->power = id == 2 ? one.stamina : 100;
        Global::topMoney = 5000;
        Global::totalSalary = 5000 + one.overCap;
        Global::isPkNow = one.playing;
        const std::string why = pkHall::obstacle(one.room, "createPk");
        EXPECT_TRUE(one.said.empty() ? why.empty() : why.find(one.said) != why.npos) << &one - cases << ": " << why;
    }
}

TEST_F(HallRules, ATeamRoomIsOpenOnlyWhenItSaysSo)
{
    PKCombinationTable room;
    EXPECT_TRUE(pkHall::isLocked(room));
    room.passwd = "";
    EXPECT_FALSE(pkHall::isLocked(room));
    room.passwd = "*";
    EXPECT_TRUE(pkHall::isLocked(room));
}
