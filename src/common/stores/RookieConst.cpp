#include "common/stores/RookieConst.h"

#include "common/Global.h"
#include "common/base/LoginState.h"
#include "records/club.h"

bool& RookieConst::inPkModule = perLogin(false);
bool& RookieConst::rookieMask = perLogin(false);
int& RookieConst::rookieStep = perAccount(100);
bool& RookieConst::level25 = perAccount(false);
bool& RookieConst::trainSLevelTip = perAccount(false);

std::string& RookieConst::playerName = perAccount<std::string>();
int& RookieConst::myteamType = perAccount(0);
int& RookieConst::ringType = perAccount(0);
Value& RookieConst::playerObj = perAccount<Value>();

int RookieConst::step()
{
    return Global::myTeamInfo ? int(Global::myTeamInfo->helpStep) : 0;
}

bool RookieConst::cardIsGuided()
{
    return rookieMask || step() == strong || step() == level9;
}
