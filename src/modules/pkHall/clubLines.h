#pragma once

#include "common/base/View.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace pkHall {

inline constexpr const char *ownColour = "#ff0000", *ownLeagueColour = "#ff6600";

inline std::string coloured(const std::string& plain, const char* colour)
{
    return plain.empty() ? "" : ObjUtil::swapColor(text::escaped(plain), colour);
}

inline std::string leagueTag(const std::string& league, const char* colour)
{
    return league.empty() ? "" : coloured("[" + league + "]", colour);
}

// A club's name and its league's tag, as markup, into the fields upper and lower of a part; one alone stands in the middle.
inline void writeLines(View& view, const std::string& part, const std::string& upper, const std::string& lower)
{
    if (upper.empty() || lower.empty())
        return view.writeHtml(part + "single", upper + lower);
    view.writeHtml(part + "upper", upper);
    view.writeHtml(part + "lower", lower);
}

}
