#pragma once

#include "modules/league/LeagueLines.h"
#include "records/league.h"

namespace league {

// The club's applications, and on a second tab the invitations that it got.
class ApplyList final : public LeagueLines {
public:
    ApplyList();
    void show(Ref<LeagerSignList> log);

private:
    void select(bool applications);
    void addLeague(const LeagerSignData& league);

    Ref<LeagerSignList> log_;
    bool applications_ = true;
};

}
