#pragma once

#include "display/DisplayObject.h"
#include "records/social.h"

#include <string>

// The clubs that the manager knows: friends and the black list.
struct Friend {
    static List<Ref<FriendUserData>> friendArr;
    static List<Ref<DisplayObject>>& rowArr; // the chat's private messages that nobody has read; they outlive a reconnect

    static Ref<FriendUserData> checkFriend(double teamId);
    static void updateFriend(const Ref<FriendUserData>& club); // in the place of its older record, or behind all
    static void addFriend(const Ref<FriendUserData>& club); // unless it is there
    static bool delFriend(double teamId);
    static void setLine(const List<Int64>& online, const List<Ref<FriendUserData>>& clubs = friendArr);
    static std::string getFriendStr(const List<Ref<FriendUserData>>& clubs = friendArr); // their ids, joined by ","
};
