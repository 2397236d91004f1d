#include "modules/chat/ChatProxy.h"

#include "common/Global.h"
#include "common/base/LoginState.h"
#include "common/base/Words.h"
#include "common/stores/Honor.h"
#include "common/stores/Talent.h"
#include "common/util/ObjUtil.h"
#include "modules/chat/ChatConst.h"
#include "modules/chat/ChatLine.h"
#include "platform/Text.h"
#include "records/club.h"

namespace chat {

namespace {

constexpr int quickTongue = 201; // the talent that shortens the cool-down, by seconds

std::optional<double>& lastTime = perAccount<std::optional<double>>();

bool tooQuick(int title)
{
    const double coolDown = ChatConst::curTime - 1000 * text::toInt(Talent::getTalentInfo(quickTongue));
    const bool moderates = title == Honor::juniorModerator || title == Honor::moderator;
    return lastTime && !moderates && Clock::now() - *lastTime < coolDown && Global::internet;
}

std::string objection(const std::string& said, int channel)
{
    const Words w("Chat");
    const TeamData& club = *Global::myTeamInfo;
    if (std::ranges::all_of(text::characters(said), text::blank))
        return w("noblank");
    if (channel == ChatConst::WORLD && club.grade < ChatConst::GRADE && club.honorId != Honor::moderator)
        return w("notgrade", ChatConst::GRADE);
    if (said.find_first_of("<>") != said.npos)
        return w("notrule");
    if (text::length(said) > ChatConst::CHATNUM)
        return w("toolong", ChatConst::CHATNUM);
    return channel == ChatConst::WORLD && tooQuick(club.honorId) ? w("tooquick") : "";
}

}

std::string ChatProxy::checkWord(const std::string& text, int channel)
{
    if (const std::string why = objection(text, channel); !why.empty())
        return ChatLine::system(why);
    if (channel == ChatConst::WORLD)
        lastTime = Clock::now();
    return "";
}

void ChatProxy::storeMsg(int channel, const std::string& line)
{
    keep(channel, line, ChatConst::STORENUM);
    if (ChatConst::inAll(channel))
        keep(ChatConst::all, line, 2 * ChatConst::STORENUM);
}

void ChatProxy::keep(int channel, const std::string& line, std::size_t most)
{
    Lines& kept = chatInfo[channel];
    if (kept.size() >= most)
        kept.pop_front();
    kept.push_back(line);
}

}
