#pragma once

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "records/club.h"

// Who looks after the club: the first secretary, where it has chosen none.
inline int ownSecretary()
{
    const Ref<TeamData>& club = Global::myTeamInfo;
    return club && club->sectyId != 0 ? int(club->sectyId) : ConstantNames::First_Secretary;
}
