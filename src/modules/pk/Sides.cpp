#include "modules/pk/Sides.h"

#include "common/Global.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace pk {

Sides::Sides(const PKMainData& match)
    : me({ObjUtil::toNumber(match.homeTeamId), match.homeTeamInfo, match.homePlayer, match.homeEqui, match.homeTalent,
        match.homeGroup})
    , opp({ObjUtil::toNumber(match.awayTeamId), match.awayTeamInfo, match.awayPlayer, match.awayEqui, match.awayTalent,
          match.awayGroup})
{
    away = Global::myTeamId != me.id && Global::myTeamId == opp.id;
    if (away)
        std::swap(me, opp);
    isStandBy = Global::myTeamId != me.id;
}

const Team* Sides::of(double clubId) const
{
    return clubId == me.id ? &me : clubId == opp.id ? &opp : nullptr;
}

// In one pass and by whole numbers: a name may hold digits, and one id may be part of the other. The server's own markup
// stays as it is, whatever digits its colours have.
std::string Sides::named(const std::string& text, const std::string& own, const std::string& other) const
{
    constexpr const char* digits = "0123456789";
    const std::string ownId = text::ofNumber(me.id), otherId = text::ofNumber(opp.id);
    std::string told;
    for (std::size_t at = 0; at < text.size();) {
        std::size_t end = std::max(std::min(text.find_first_not_of(digits, at), text.size()), at + 1);
        if (const std::size_t close = text[at] == '<' ? text.find('>', at) : text.npos; close != text.npos)
            end = close + 1;
        const std::string piece = text.substr(at, end - at);
        told += piece == ownId ? own : piece == otherId ? other : piece;
        at = end;
    }
    return told;
}

}
