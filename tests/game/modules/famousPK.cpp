/*
 * Checks how a room is summed up from its slots and how a slot's bonus is picked, on records built
 * by hand.
 */
#include "game/common/Stores.h"
#include "modules/famousPK/FamousRules.h"

namespace {

class GroupFight : public Stores { };

Ref<PKDynastyUserData> member(const std::string& name, int grade, bool owner = false)
{
    const Ref<PKDynastyUserData> slot = make<PKDynastyUserData>();
    slot->teamName = name;
    slot->grade = grade;
    slot->isRoomOwner = int(owner);
    return slot;
}

}

TEST_F(GroupFight, TheOwnRoomIsSummedUpFromItsMembers)
{
    MyPKDynastyRoomData room;
    EXPECT_EQ(*famousPK::summaryOf(room)->grade, 0);
    // 30 and 35 make a mean of 32.5, which is cut to 32. The name is the owner's, though he comes
    // last.
    room.userList = {member("甲", 30), make<PKDynastyUserData>(), member("乙", 35, true)};
    const Ref<PKDynastyRoomData> summary = famousPK::summaryOf(room);
    EXPECT_EQ(*summary->teamName, "乙");
    EXPECT_EQ(*summary->roomUserCount, 2);
    EXPECT_EQ(*summary->grade, 32);
}

TEST_F(GroupFight, ASlotsBonusIsTheLastOfItsNumberAmongTheFirstFive)
{
    const Ref<PKDynastyUserData> club = member("甲", 30);
    EXPECT_FALSE(famousPK::bonusOf(*club, 2));
    club->warmUpList = make<PKDynastyWarmUpList>();
    // Slots count from 0 and team numbers from 1, so slot 2 asks for number 3 and passes over the
    // 40 of number 2.
    for (const int team : {3, 1, 3, 2, 4, 5}) {
        const Ref<PKDynastyWarmUpData> games = make<PKDynastyWarmUpData>();
        games->teamNum = team;
        games->buffer = 10 * (club->warmUpList->warmUpInfo.count() + 1);
        club->warmUpList->warmUpInfo.push(games);
    }
    EXPECT_EQ(famousPK::bonusOf(*club, 2), 30);
    EXPECT_FALSE(famousPK::bonusOf(*club, 4));
}
