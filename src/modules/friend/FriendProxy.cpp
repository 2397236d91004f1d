#include "modules/friend/FriendProxy.h"

#include "common/Global.h"
#include "common/util/ObjUtil.h"
#include "modules/friend/FriendConst.h"
#include "platform/Text.h"

namespace friends {

// --- Private lines --------------------------------------------------------------------------------------------------

List<Value> FriendProxy::getChatData(double peer)
{
    if (!cookies->getCookies("chatData").isTable())
        cookies->putCookies("chatData", Value::emptyTable(), 0, false);
    Value all = cookies->getCookies("chatData");
    if (!all[text::ofNumber(peer)].isList())
        all.set(text::ofNumber(peer), List<Value>());
    return all[text::ofNumber(peer)].list();
}

void FriendProxy::addMsgToCache(const ChatData& said, double peer)
{
    const double writer = ObjUtil::toNumber(said.teamId);
    List<Value> history = getChatData(peer);
    if (history.size() > FriendConst::STORENUM)
        history.removeAt(0);
    history.push({{"time", said.createTime}, {"teamId", writer}, {"msg", said.msg}, {"teamName", said.teamName},
        {"isme", writer == Global::myTeamId}});
    cookies->checkUse();
}

std::string FriendProxy::toChatString(const Value& line)
{
    const std::string header = text::escaped(line["teamName"].text() + "   " + line["time"].text());
    return ObjUtil::swapColor(header, line["teamId"] == Global::myTeamId ? "#ce0100" : "#005399") + "<br/>"
        + ObjUtil::swapColor(text::replaced(line["msg"].text(), "<", "&lt;"), "#999999");
}

// --- Recent contacts ------------------------------------------------------------------------------------------------

void FriendProxy::addRecentToCache(const FriendUserData& club)
{
    const double id = ObjUtil::toNumber(club.teamId);
    List<Value> recent;
    recent.push({{"teamId", id}, {"grade", club.grade}, {"teamName", club.teamName}, {"teamLogo", club.teamLogo},
        {"online", *club.online}});
    for (const Value& other : cookies->getCookies("recent")["arr"].list())
        if (!(other["teamId"] == id) && recent.size() < FriendConst::RECENTNUM)
            recent.push(other);
    cookies->putCookies("recent", {{"arr", recent}});
}

List<Ref<FriendUserData>> FriendProxy::getRecentData() const
{
    List<Ref<FriendUserData>> clubs;
    for (const Value& kept : cookies->getCookies("recent")["arr"].list()) {
        const Ref<FriendUserData> club = make<FriendUserData>();
        club->teamId = ObjUtil::toInt64(kept["teamId"].text());
        club->teamName = kept["teamName"].text();
        club->teamLogo = kept["teamLogo"].text();
        club->grade = kept["grade"].integer();
        club->online = kept["online"].truth();
        clubs.push(club);
    }
    return clubs;
}

std::string FriendProxy::getLeagueStr(const LeagerTeamChatList& league)
{
    std::vector<std::string> ids;
    for (const Ref<LeagerTeamChatData>& member : league.leagerTeamList)
        ids.push_back(text::ofNumber(ObjUtil::toNumber(member->teamid)));
    return text::join(ids, ",");
}

}
