/*
 * True under the rookie mask or at either of two help steps; without a team the step is 0.
 */
#include "common/kit/guidedCard.h"

#include "common/Global.h"
#include "common/RookieConst.h"
#include "records/club.h"

bool cardIsGuided()
{
    const int step = Global::myTeamInfo ? int(Global::myTeamInfo->helpStep) : 0;
    return RookieConst::rookieMask || step == RookieConst::strong || step == RookieConst::level9;
}
