#include "common/stores/Friend.h"

#include "common/base/LoginState.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

List<Ref<FriendUserData>> Friend::friendArr;
List<Ref<DisplayObject>>& Friend::rowArr = perAccount<List<Ref<DisplayObject>>>();

Ref<FriendUserData> Friend::checkFriend(double teamId)
{
    return friendArr.find([teamId](const Ref<FriendUserData>& club) { return ObjUtil::toNumber(club->teamId) == teamId; });
}

void Friend::updateFriend(const Ref<FriendUserData>& club)
{
    const int place = friendArr.indexOf(checkFriend(ObjUtil::toNumber(club->teamId)));
    if (place < 0)
        friendArr.push(club);
    else
        friendArr[place] = club;
}

void Friend::addFriend(const Ref<FriendUserData>& club)
{
    if (!checkFriend(ObjUtil::toNumber(club->teamId)))
        friendArr.push(club);
}

bool Friend::delFriend(double teamId)
{
    const Ref<FriendUserData> club = checkFriend(teamId);
    return club && friendArr.remove(club);
}

void Friend::setLine(const List<Int64>& online, const List<Ref<FriendUserData>>& clubs)
{
    for (const Ref<FriendUserData>& club : clubs)
        club->online = online.contains(club->teamId);
}

std::string Friend::getFriendStr(const List<Ref<FriendUserData>>& clubs)
{
    std::vector<std::string> ids;
    for (const Ref<FriendUserData>& club : clubs)
        ids.push_back(text::ofNumber(ObjUtil::toNumber(club->teamId)));
    return text::join(ids, ",");
}
