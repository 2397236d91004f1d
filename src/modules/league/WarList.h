#pragma once

#include "common/kit/CommonUIGet.h"
#include "modules/league/LeagueLines.h"

namespace league {

// A list of the war in a window of its own, exactly over the league's.
class WarList : public LeagueLines {
protected:
    WarList(std::string_view symbol, const std::string& called, const std::string& title = "")
        : LeagueLines(symbol, called)
    {
        bg = CommonUIGet::addCommBg(
            this, [this] { beClose(); }, title.empty() ? "" : w(title));
        scrollDown();
    }

    void showTitles(const char* key)
    {
        int column = 0;
        for (const Value& title : w.raw(key).list())
            write("title" + std::to_string(column++), title);
    }
};

}
