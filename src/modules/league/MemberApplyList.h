#pragma once

#include "modules/league/LeagueLines.h"
#include "records/league.h"

namespace league {

// The clubs that ask to join, for the league's officers.
class MemberApplyList final : public LeagueLines {
public:
    static Value firstNine() { return {{"pageNo", 1}, {"pageSize", 9}}; } // the request that fills it

    MemberApplyList();
    void show(Ref<LeagerTeamList> applicants, const Value& searched);

private:
    void addApplicant(const Ref<LeagerTeamData>& club);
    void answer(int service, const char* parameter);
    void refuseAll();

    Ref<LeagerTeamList> data_;
    double teamId_ = 0; // the picked one
};

}
