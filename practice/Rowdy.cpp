#include "practice/Rowdy.h"

#include "platform/Text.h"
#include "practice/World.h"

namespace practice {

namespace {

constexpr int longestName = 6; // ideographs
constexpr const char* filler = "鑫";
const std::string shortTag = std::string("<u>") + rowdy::sign;

const std::set<std::string> names = {"teamName", "homeTeamName", "awayTeamName", "winTeamName", "curTeamName", "friendTeamName",
    "homeName", "awayName", "leagueName", "leagerName", "homeLeagueName", "awayLeagueName"};
const std::set<std::string> sayings = {"ChatData.msg", "TeamData.description", "FriendUserData.description",
    "FreeTradeData.content", "LeagerTeamChatList.topic", "LoadInfoList.leagueTopic"};

const Orders orders = {{"rowdy", ": from now on names, notices and chat lines are long and full of markup",
    [](Order& order) { order.server.rowdy = true; }}};

}

std::string rowdy::dressed(const std::string& field, const std::string& said)
{
    if (said.empty() || said.find(sign) != said.npos)
        return said;
    if (sayings.contains(field))
        return shortTag + said + "<a href='event:1'>" + sign + "<br/>" + sign + "</font>" + sign;
    if (!names.contains(field.substr(field.rfind('.') + 1)))
        return said;
    std::string name = said;
    while (text::length(name) < longestName)
        name += filler;
    return shortTag + name;
}

std::string rowdy::plain(const std::string& request)
{
    return text::replaced(text::replaced(request, shortTag, ""), filler, "");
}

}
