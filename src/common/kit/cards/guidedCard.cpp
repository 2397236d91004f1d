#include "common/kit/cards/guidedCard.h"

#include "common/Global.h"
#include "common/stores/RookieConst.h"
#include "records/club.h"

bool cardIsGuided()
{
    const int step = Global::myTeamInfo ? int(Global::myTeamInfo->helpStep) : 0;
    return RookieConst::rookieMask || step == RookieConst::strong || step == RookieConst::level9;
}
