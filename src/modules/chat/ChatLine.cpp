#include "modules/chat/ChatLine.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/Words.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/cards/UserTips.h"
#include "common/kit/chat/FaceTextField.h"
#include "common/stores/Friend.h"
#include "common/stores/Honor.h"
#include "common/util/ObjUtil.h"
#include "modules/chat/ChatConst.h"
#include "platform/Text.h"

#include <regex>

namespace chat {

namespace {

constexpr const char *white = "#ffffff", *red = "#ff0000", *ownGreen = "#88ff00";

std::string label(const char* word)
{
    return "【" + Words("Chat")(word) + "】";
}

// One line is one paragraph, whatever was sent.
std::string harmless(const std::string& said)
{
    return text::escaped(text::replaced(said, "\n", " "));
}

std::string ofLeague(const std::string& markup)
{
    return ObjUtil::swapColor(label("league"), red) + ObjUtil::swapColor(markup, white);
}

}

std::string ChatLine::doTeamName(const ChatData& said)
{
    const double id = ObjUtil::toNumber(said.teamId);
    if (id == 0)
        return "";
    const std::string worn = Honor::title(said.honorId), title = worn.empty() ? "" : worn + "-";
    std::string quoted = FaceTextField::replaceCodes(said.msg, "");
    std::erase_if(quoted, [](char one) { return one == '\'' || one == '"'; });
    const std::string link
        = text::join({text::ofNumber(id), text::replaced(said.teamName, Constants::KEY, ""), quoted}, Constants::KEY);
    const bool vip = said.vip == 1 || said.vip == 3;
    return title + "<a href='event:" + harmless(link) + "'>"
        + ObjUtil::swapColor(harmless(said.teamName), vip ? "#ff00cc" : "#01c4FE") + "</a>";
}

std::string ChatLine::swapWord(const ChatData& said, int code, bool own)
{
    const ChatConst::Channel* const channel = ChatConst::channel(code);
    const char* const color = said.honorId == Honor::moderator ? red : own ? ownGreen : channel ? channel->color : "";
    return ObjUtil::swapColor(
        (channel && channel->label ? label(channel->label) : "") + doTeamName(said) + ":" + harmless(said.msg), color);
}

std::string ChatLine::system(const std::string& markup)
{
    return ObjUtil::swapColor(ObjUtil::swapColor(label("system"), red) + markup, white);
}

std::string ChatLine::leagueTopic(const std::string& text)
{
    return ofLeague(harmless(text));
}

std::string ChatLine::leagueNotice(const std::string& markup)
{
    static const std::regex working(
        R"(</?b>|</font>|<font [^<>]{0,40}color ?= ?["']?([#\w]{1,10})[^<>]{0,40}>)", std::regex::icase);
    std::string notice;
    std::map<char, int> open; // by the tag's first letter; a tag that closes none of them is text
    auto rest = markup.begin();
    for (std::sregex_iterator found(markup.begin(), markup.end(), working), end; found != end; ++found) {
        const std::ssub_match tag = (*found)[0], color = (*found)[1];
        notice += harmless({rest, tag.first});
        rest = tag.second;
        const bool closes = tag.first[1] == '/';
        int& count = open[text::lower(tag.str())[closes ? 2 : 1]];
        if (closes && count == 0) {
            notice += harmless(tag.str());
            continue;
        }
        count += closes ? -1 : 1;
        notice += color.matched ? "<font color='" + color.str() + "'>" : tag.str();
    }
    return ofLeague(notice + harmless({rest, markup.end()}));
}

std::string ChatLine::achievement(const ChatData& said)
{
    const Words w("Chat");
    const Value name = Honor::of(said.msg)["name"];
    // The club goes in last: its name may look like a placeholder.
    return system(text::replacedOnce(w("achieve", "{1}", name.none() ? w("someHonor") : name.text()), "{1}", doTeamName(said)));
}

Ref<ChatData> ChatLine::linked(const std::string& link)
{
    if (link.empty())
        return nullptr;
    std::vector<std::string> parts = text::split(link, Constants::KEY);
    parts.resize(3);
    return OtherClub::whoSaid(ObjUtil::toInt64(parts[0]), parts[1], parts[2]);
}

void ChatLine::openMenu(const std::string& link)
{
    const Ref<ChatData> club = linked(link);
    if (!club || OtherClub::isOwn(club->teamId))
        return;
    std::vector<std::string> actions = {"msg", "viewInfo", "pk", "trade", "addBlack", "report"};
    const Ref<FriendUserData> known = Friend::checkFriend(ObjUtil::toNumber(club->teamId));
    if (!known || known->type == FriendUserData::FRIEND_TYPE_TWO_WAY)
        actions.emplace_back("friend");
    if (OtherClub::canJoinTeam())
        actions.emplace_back("goPk");
    CommonUIGet::getUserTips(club, {}, actions);
}

}
