#pragma once

#include "modules/league/LeagueLines.h"
#include "records/league.h"

namespace league {

class LeagueMediator;

// The leagues that a club may ask to join, four to a page. The pick lasts from page to page, but not through a search.
class LeagueListPane final : public LeagueLines {
public:
    explicit LeagueListPane(LeagueMediator& mediator);

    Value firstPage(const std::string& leagueName) const; // the request
    void show(const LeagerList& page, const Value& searched);
    void flushPage(int page) override;

private:
    void addLeague(const Ref<LeagerData>& league);
    void applyLeague();

    LeagueMediator& mediator_;
    int leagueId_ = -1;
};

}
