#include "modules/freeBuy/FreeBuyPlayerInfoMc.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/charts/PlayerDataMap.h"
#include "common/kit/figures/gradedName.h"
#include "common/stores/Player.h"
#include "common/util/say.h"
#include "platform/Text.h"
#include "platform/Uptime.h"

namespace freeBuy {

FreeBuyPlayerInfoMc::FreeBuyPlayerInfoMc(const PlayerData& player, const TradeListRow& row, const Acts& acts)
    : BaseMC("FreeBuy_PlayerInfoMc", "FreeBuy")
    , tdata(row.data)
    , endsAt_(row.endsAt)
{
    name = NAME;
    addMarketWindow(Global::word("playerInfo"));
    describe(player);
    showStatistics();
    addControls(row.isme, acts);
    write("askTxt", tdata->payPrice);
    write("whoTitle", w("seller"));
    write("whoTxt", *tdata->teamName);
    showTimeLeft();
    every(1000, this, [this] { showTimeLeft(); });
}

void FreeBuyPlayerInfoMc::describe(const PlayerData& player)
{
    constexpr int rise = 1, fall = 2;
    const Ref<PlayerFigure> head = CommonUIGet::getBenchPlayer(player.playerid, {.lock = false});
    head->scale(part("headMc")->width() / head->width());
    put("headMc", head);

    const std::string team = Player::getKXLTeamName(player.teamid);
    writeHtml("pname", graded(player, player.name) + "(" + text::escaped(player.position) + ")");
    writeHtml("grade", graded(player, player.grade));
    for (const char* const title : {"Att", "Def", "Salay", "Money", "Team", "Rank"})
        write(title, Global::word(title));
    write("attval", int(player.attrCap));
    write("defval", int(player.guaCap));
    write("salary", "--");
    write("money", say::millions(player.price));
    write("tname", team.empty() ? "--" : team);
    write("rank", int(player.rank));
    write("txt_basePay", say::lowestPrice(player.lowPrice));
    if (player.beforePrice != player.price)
        put("trend", CommonUIGet::getRiseDownMc(player.beforePrice < player.price ? rise : fall));
}

void FreeBuyPlayerInfoMc::showStatistics()
{
    constexpr double fullScale = 95, barHeight = 10, gap = 25;
    for (const char* const title : {"Df", "Lb", "Qd", "Zg", "Fg", "Gm", "Sw"})
        write(title, Global::word(title));
    const Ref<PlayerDataMap> bars = add(make<PlayerDataMap>());
    bars->place(part("dataMcTxt")->x(), part("dataMcTxt")->y());
    bars->init(tdata->playerId, fullScale, barHeight, gap);
}

void FreeBuyPlayerInfoMc::addControls(bool own, const Acts& acts)
{
    addButton("lookTxt", w("LOOK"), acts.look, GeneralBtn::quiet)->name = "lookBtn";
    if (own) {
        part("chatBtn")->leave();
        addButton("buyTxt", w("buyCANCLE"),
            [this, takeBack = acts.takeBack] {
                leave();
                takeBack();
            })
            ->name
            = "cancelBtn";
        return;
    }
    const Ref<ChatData> seller = OtherClub::of(tdata->teamId, *tdata->teamName);
    buyBtn_ = addButton("buyTxt", w("BUY"), acts.buy);
    buyBtn_->name = "buyBtn";
    addButton(
        "chatBtn", Global::word("priChat"), [chat = acts.chat, seller] { chat(seller); }, GeneralBtn::quiet);
}

void FreeBuyPlayerInfoMc::showPlayerPriceChange(int playerId, const List<Ref<MoneyData>>& prices)
{
    if (playerId != tdata->playerId)
        return;
    const Rect place = part("curTxt")->bounds();
    curve_->name = "PlayerPriceCurve";
    add(curve_)->place(place.x, place.y);
    curve_->size(place.width, place.height);
    curve_->init(playerId, prices);
}

void FreeBuyPlayerInfoMc::sold(int tradeId)
{
    if (buyBtn_ && tradeId == tdata->tradeId)
        buyBtn_->isGray(true);
}

void FreeBuyPlayerInfoMc::showTimeLeft()
{
    const int left = text::toInt((endsAt_ - Uptime::now()) / 1000);
    const std::string time = std::to_string(left / 3600) + ":" + std::to_string(left / 60 % 60) + ":" + std::to_string(left % 60);
    write("timeLess", left < 1 ? Global::word("inTime") : Global::word("surplusTime") + time);
}

}
