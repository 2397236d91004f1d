#pragma once

#include "common/base/Words.h"
#include "common/util/ObjUtil.h"

class Mediator;

// The honours that a club can earn. Some of them are titles, which it wears before its name.
struct Honor {
    static constexpr int juniorModerator = 181, moderator = 182;

    static Value of(const std::string& id) { return Words("Honor").raw("honor")[id]; } // none for an unknown one

    // Puts a title on, 0 for none, and tells the server. One that it refuses comes off again.
    static void wear(int id, const Mediator& asker);

    // Markup, in the title's own colour unless one is given; empty when the honour is no title.
    static std::string title(int id, const std::string& color = "")
    {
        const Value honor = of(std::to_string(id));
        if (id == 0 || !honor["title"].truth())
            return "";
        return ObjUtil::swapColor(honor["title"], color.empty() ? ObjUtil::getHonorColor(honor["colorId"].integer()) : color);
    }
};
