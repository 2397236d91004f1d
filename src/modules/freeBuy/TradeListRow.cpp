#include "modules/freeBuy/TradeListRow.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "platform/Uptime.h"
#include "records/club.h"

namespace freeBuy {

TradeListRow::TradeListRow(const Ref<TradeData>& listing)
    : RowMC("FreeBuy_TradeListRow", "FreeBuy")
    , data(listing)
    , endsAt(Uptime::now() + ObjUtil::toNumber(listing->stopTime))
{
    name = "listing";
    isme = listing->teamName.present() && *listing->teamName == Global::myTeamInfo->teamName;
    part<Clip>("awning")->stopAt(isme ? "own" : "other");
    put("headTxt",
        CommonUIGet::getFiledPlayer(
            listing->playerId, {.pos = true, .lock = false, .showPower = true, .salary = listing->playerPrice}));
    write("salaryTitle", w("salaryTitle"));
    write("salaryTxt", say::millions(listing->playerPrice));
    write("fkTxt", listing->payPrice);
    if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(listing->playerId))
        write("nameTxt", player->name);
    write("ours/txt", w("ours"));
    part("ours")->visible(isme);
    ObjUtil::setButton(this);
}

}
