#include "common/stores/RookieConst.h"

#include "common/Global.h"
#include "records/club.h"

int RookieConst::step()
{
    return Global::myTeamInfo ? int(Global::myTeamInfo->helpStep) : 0;
}

bool RookieConst::cardIsGuided()
{
    return rookieMask || step() == strong || step() == level9;
}
