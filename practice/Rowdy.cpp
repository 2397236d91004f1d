#include "practice/Rowdy.h"

#include "platform/Text.h"
#include "practice/World.h"

namespace practice {

namespace {

constexpr int longestName = 6; // ideographs
constexpr const char* filler = "鑫";
const std::string shortTag = std::string("<u>") + rowdy::sign;

const std::set<std::string> names = {"teamName", "homeTeamName", "awayTeamName", "winTeamName", "curTeamName", "friendTeamName",
    "homeName", "awayName", "leagueName", "leagerName", "leagerAdminName", "homeLeagueName", "awayLeagueName", "myTeamName",
    "peerTeamName", "tagName", "superTeam"};
const std::set<std::string> sayings = {"ChatData.msg", "TeamData.description", "FriendUserData.description",
    "FreeTradeData.content", "LeagerTeamChatList.topic", "LeagerData.info", "LeagerData.topic", "LoadInfoList.leagueTopic"};

// Plain texts of the server in which a club may be named: who watches or cheers, who gave or got a present.
const std::set<std::string> mentions
    = {"PKTopicMsgData.msg", "PKTopicMsgData.temp", "TeamMoneyData.type", "LeagerMsgData.msg", "TeamPropsLogData.temp"};

struct Manners {
    bool wide = false;
};

const Orders orders = {{"rowdy",
    "[wide]: from now on names, notices and chat lines are long and full of markup, or names are wide", [](Order& order) {
        order.server.rowdy = true;
        order.server.state<Manners>().wide = order.from(0) == "wide";
    }}};

std::string withNames(PracticeServer& server, const std::string& said)
{
    for (const Value& row : clubs::neighbours())
        if (const std::string known = row["teamName"].text(); said.find(known) != said.npos)
            return text::replaced(said, known, rowdy::name(server, known));
    return clubs::named(server, said) ? rowdy::name(server, said) : said;
}

}

std::string rowdy::name(PracticeServer& server, const std::string& known)
{
    if (!server.rowdy)
        return known;
    if (server.state<Manners>().wide)
        return wideName;
    std::string name = known;
    while (text::length(name) < longestName)
        name += filler;
    return shortTag + name;
}

Rewrite rowdy::dresser(PracticeServer& server)
{
    return [&server](const std::string& field, const std::string& said) {
        if (said.empty() || said.find(sign) != said.npos)
            return said;
        if (sayings.contains(field) && !server.state<Manners>().wide)
            return shortTag + said + "<a href='event:1'>" + sign + "<br/>" + sign + "</font>" + sign;
        if (mentions.contains(field))
            return withNames(server, said);
        return names.contains(field.substr(field.rfind('.') + 1)) ? name(server, said) : said;
    };
}

std::string rowdy::plain(const std::string& request)
{
    return text::replaced(text::replaced(request, shortTag, ""), filler, "");
}

}
