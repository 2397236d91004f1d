#pragma once

#include "common/Global.h"
#include "records/club.h"

// Who looks after the club: the first secretary, where it has chosen none.
inline int ownSecretary()
{
    constexpr int first = 101;
    const Ref<TeamData>& club = Global::myTeamInfo;
    return club && club->sectyId != 0 ? int(club->sectyId) : first;
}
