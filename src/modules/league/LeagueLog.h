#pragma once

#include "modules/league/LeagueLines.h"
#include "records/league.h"

namespace league {

// What happened in the league, twelve lines to a page.
class LeagueLog final : public LeagueLines {
public:
    LeagueLog();

    void flushPage(int page) override; // asks for it, with what the search box holds
    void show(const LeagerMsgList& log);
};

}
