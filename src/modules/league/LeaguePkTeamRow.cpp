#include "modules/league/LeaguePkTeamRow.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/DateFormatUtil.h"
#include "modules/league/WarConst.h"
#include "records/club.h"

namespace league {

LeaguePkTeamRow::LeaguePkTeamRow(const Ref<LeagueKickPKData>& room, const WarMediator& mediator, int side, int building)
    : ClubRow("League_LeaguePkTableRow", "League")
    , room_(room)
    , mediator_(mediator)
    , building_(building)
{
    isme = OtherClub::isOwn(room->myTeamId) || OtherClub::isOwn(room->peerTeamId);
    showClub("pkUserTxt1", room->myTeamId, room->myTeamName);
    put("logo1", CommonUIGet::getTeamLogo(room->myTeamLogo, {.w = 80, .h = 80}));
    if (room->peerTeamName->empty())
        showWaiting(side);
    else
        showMatch();
}

void LeaguePkTeamRow::showMatch()
{
    showClub("pkUserTxt2", room_->peerTeamId, room_->peerTeamName);
    put("logo2", CommonUIGet::getTeamLogo(room_->peerTeamLogo, {.w = 80, .h = 80}));
    part("vacant")->visible(false);
    part("status")->visible(false);
    addButton("actionBtn", w(isme ? "enterWarMatch" : "watchWarMatch"), {}, isme ? "Source_GeneralBtn" : GeneralBtn::quiet)
        ->on(events::click, [attacker = Int64(room_->myTeamId)] { OtherClub::watchMatch(attacker); });
}

void LeaguePkTeamRow::showWaiting(int side)
{
    write("pkUserTxt2/txt", w(side == WarConst::attack ? "waitForRival" : "vacantSeat"));
    if (side == WarConst::defence)
        addButton("actionBtn", w("takeOn"), {})->on(events::click, [this] {
            mediator_.defend(*room_, building_);
            mediator_.askRooms(building_);
        });
    else if (*room_->myTeamName == Global::myTeamInfo->teamName)
        addButton("actionBtn", w("callOff"), {}, GeneralBtn::quiet)->on(events::click, [this] {
            mediator_.cancelRoom(building_);
        });
}

void LeaguePkTeamRow::enteredStage()
{
    const double wait = ObjUtil::toNumber(room_->waitTime);
    countdown_.start(
        this, std::floor(wait / 1000),
        [this, wait](int passed) {
            if (part("status")->visible())
                write("status", DateFormatUtil::getCountMinute(wait - passed * 1000.0));
        },
        [this] { mediator_.askRooms(building_); });
}

}
