#include "common/kit/ToRoster.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"

void ToRoster::player(double clubId, int playerId)
{
    const Value who {{"tid", clubId}, {"pid", playerId}};
    const bool wasOpen = EngineInter::checkModule("MyTeamPlayer");
    if (!wasOpen) { // it reads what is handed over only when it starts
        RookieConst::playerObj = who;
        RookieConst::myteamType = 1;
    }
    if (EngineInter::openPanel("MyTeamPlayer") && wasOpen)
        tell("MyTeamPlayer", "viewPlayer", who);
}
