/*
 * Checks the friend list, which is static and so is emptied before the test fills it: adding,
 * renaming, marking who is online and deleting.
 */
#include "common/stores/Friend.h"

#include "common/util/ObjUtil.h"

#include <gtest/gtest.h>

namespace {

constexpr double far = 9007199254740991; // the greatest id that a number holds exactly

Ref<FriendUserData> club(double id, const char* name)
{
    const Ref<FriendUserData> club = make<FriendUserData>();
    club->teamId = ObjUtil::toInt64(Value(id).text());
    club->teamName = name;
    return club;
}

}

TEST(Friends, AreKeptOnceEachInTheirOrder)
{
    Friend::friendArr = {};
    EXPECT_EQ(Friend::getFriendStr(), "");
    Friend::addFriend(club(far, "a"));
    Friend::addFriend(club(far, "b"));
    // 8 is not listed yet, so the update adds it; the next one finds its club, changes the name
    // and keeps the place.
    Friend::updateFriend(club(8, "c"));
    Friend::updateFriend(club(far, "d"));
    EXPECT_EQ(Friend::getFriendStr(), "9007199254740991,8");
    EXPECT_EQ(Friend::checkFriend(far)->teamName, "d");

    // 5 is no friend and does not become one by this; far is not named and so counts as offline.
    Friend::setLine({ObjUtil::toInt64("8"), ObjUtil::toInt64("5")});
    EXPECT_TRUE(Friend::checkFriend(8)->online);
    EXPECT_FALSE(Friend::checkFriend(far)->online);
    Friend::setLine({});
    EXPECT_FALSE(Friend::checkFriend(8)->online);

    EXPECT_FALSE(Friend::delFriend(5));
    EXPECT_TRUE(Friend::delFriend(far));
    EXPECT_EQ(Friend::getFriendStr(), "8");
}
