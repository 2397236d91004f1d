#include "modules/act/AuctionLot.h"

#include "common/Global.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/act/eventParts.h"
#include "modules/act/rewardTiers.h"
#include "platform/Text.h"

namespace act {

AuctionLot::AuctionLot(std::function<void(int pid)> bid, Task timeIsUp)
    : View("Carnival_Lot", "Act")
    , timeIsUp_(std::move(timeIsUp))
{
    addButton("auctionBtn", w("jingpaiTxt"), [this, bid] { bid(data->pid); })->visible(false);
    addButton("doneBtn", w("jingpaiTxt1"), {}, GeneralBtn::quiet)->deaf = true;
    part("doneBtn")->visible(false);
}

void AuctionLot::setPropItem(const Ref<BidPropsData>& lot)
{
    data = lot;
    const Prize prize = prizeOf(lot->propsType, lot->propsId, lot->propsType == 1 ? getPropNum(lot->propsId) : 1);
    put("mc_gift", prize.icon());
    writeHtml("txt_name", prize.name());
    showStatus();

    const int seconds = int(std::min(std::abs(ObjUtil::toNumber(lot->lastTime)) / 1000, 1e9));
    timer.stop();
    timer.start(
        this, seconds, [this, seconds](int passed) { write("txt_time", getLessTimeStr(seconds - passed)); }, timeIsUp_);
}

void AuctionLot::showStatus()
{
    const bool bidding = data->status == BidPropsData::STATUS_BIDDING, ended = data->status == BidPropsData::STATUS_END;
    const bool leads = OtherClub::isOwn(data->curTeamId);
    const std::string colour = ended ? "#FF7E00" : bidding ? "#FF0000" : "#12FF00";
    const std::string winner = data->curTeamName->empty() ? w("wuTxt") : text::escaped(*data->curTeamName);
    writeHtml("txt_title", ObjUtil::swapColor(ended ? w("statusTxt3") : "", colour));
    writeHtml("txt_content", ObjUtil::swapColor(ended ? winner : w(bidding ? "statusTxt2" : "statusTxt1"), colour));
    write("txt_timeTitle", w(bidding ? "timeToEnd" : "timeToStart"));
    part("auctionBtn")->visible(bidding && !leads);
    part("doneBtn")->visible(bidding && leads);
    part("txt_time")->visible(!ended);
    part("txt_timeTitle")->visible(!ended);
}

std::string AuctionLot::getLessTimeStr(int seconds) const
{
    if (seconds >= 3600)
        return w("DuoYuTxt", seconds / 3600);
    return text::twoDigits(seconds / 60) + Global::word("Minute") + text::twoDigits(seconds % 60) + Global::word("Second");
}

}
