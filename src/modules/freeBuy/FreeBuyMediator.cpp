#include "modules/freeBuy/FreeBuyMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/FreeBuyConst.h"
#include "common/stores/Player.h"
#include "common/stores/PriceHistory.h"
#include "common/stores/RestingRoom.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace freeBuy {

FreeBuyMediator::FreeBuyMediator(const Ref<View>& back)
    : Mediator("freeBuyMediator", back, "FreeBuy")
    , hall_(back->add(make<TradeListPane>(TradeListPane::Acts {
          .ask = [this](const Value& query) { ask(Service::TRADELIST, query); },
          .open = [this](const TradeListRow& row) { showCard(row); },
          .sell = [this] { showSell(); },
      })))
    , firstPage_(make<Needed>(*this))
{
    back->name = "freeBuyBack";
    hears(Service::TRADELIST, "tradeList", &FreeBuyMediator::respondToTradeList);
    hears(Service::MYTRADEPLAYER, "myTradePlayer", &FreeBuyMediator::respondToMyTradePlayer);
    hears(Service::SENDTRADE, "sendTrade", &FreeBuyMediator::respondToSendTrade);
    hears(Service::CANCELTRADE, "cancelTrade", &FreeBuyMediator::respondToCancelTrade);
    hears(Service::BUYPLAYER, "buyPlayer", &FreeBuyMediator::respondToBuyPlayer);
    hears(Service::TRADELOG, "tradeLog", &FreeBuyMediator::respondToTradeLog);
    hears(Service::PLAYERPRICECHANGE, "playerPriceChange", &FreeBuyMediator::respondToPlayerPriceChange);
    on("propChange", &FreeBuyMediator::respondToPropChange);
    on("playersChanged", &FreeBuyMediator::respondToPlayersChanged);
}

void FreeBuyMediator::onRegister()
{
    firstPage_->ask(Service::TRADELIST, hall_->query(1));
}

void FreeBuyMediator::onRemove()
{
    sellPaneCloses_.remove();
    for (const Ref<DisplayObject>& window : std::initializer_list<Ref<DisplayObject>> {sellPane_, comparePane_, card_.lock()})
        if (window)
            window->leave();
}

void FreeBuyMediator::askAbout(int playerId, int service)
{
    ask(service, {{"playerId", playerId}});
}

// --- The listings ---------------------------------------------------------------------------------------------------

// Of all listings, whatever the filters show.
void FreeBuyMediator::showFirstPage()
{
    ask(Service::TRADELIST, {{"pageNo", 1}, {"pageSize", TradeListPane::pageSize}});
}

void FreeBuyMediator::respondToTradeList(Ref<TradeList> page)
{
    firstPage_->came(Service::TRADELIST);
    hall_->show(page);
}

// --- Buying ---------------------------------------------------------------------------------------------------------

void FreeBuyMediator::showCard(const TradeListRow& row)
{
    const Ref<TradeData> listing = row.data;
    const int id = listing->playerId;
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(id);
    if (!player)
        return;
    wantsToSell_ = false; // he has gone on to something else
    ObjUtil::closeMC(Global::main, FreeBuyPlayerInfoMc::NAME, false);
    const Ref<FreeBuyPlayerInfoMc> card = make<FreeBuyPlayerInfoMc>(*player, row,
        FreeBuyPlayerInfoMc::Acts {.buy = [this, listing] { buyPlayer(listing); },
            .look = [this, id] { askAbout(id, Service::TRADELOG); },
            .takeBack = [this, id] { askAbout(id, Service::CANCELTRADE); },
            .chat = [](const Ref<ChatData>& seller) { tell("Main", "wantMsg", seller); }});
    ObjUtil::addMC(Global::main, card);
    card_ = card;
    if (Player::playerPriceChange.has(id))
        card->showPlayerPriceChange(id, Player::playerPriceChange[id]);
    else
        PriceHistory::ask(*this, id);
}

void FreeBuyMediator::respondToPlayerPriceChange(Ref<MoneyList> reply)
{
    const int id = PriceHistory::keep(*reply);
    if (const Ref<FreeBuyPlayerInfoMc> card = card_.lock())
        card->showPlayerPriceChange(id, reply->list);
}

void FreeBuyMediator::buyPlayer(const Ref<TradeData>& listing)
{
    if (Global::myTeamInfo->grade < FreeBuyConst::buyGrade)
        return CommonUIGet::alertBox(Global::word("ErrorCode", "100306"));
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(listing->playerId);
    const std::string question = w("buyComfirm", listing->payPrice, listing->playerPrice, Player::getColorByGrade(player->grade),
        text::escaped(player->name));
    CommonUIGet::alertInputPwd(this, [this, question, id = listing->tradeId] {
        CommonUIGet::confirmBox(question, this, [this, id] { ask(spends(Service::BUYPLAYER), {{"tradeId", id}}); });
    });
}

void FreeBuyMediator::respondToBuyPlayer(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    if (const Ref<FreeBuyPlayerInfoMc> card = card_.lock())
        card->sold(asked["tradeId"].integer());
    CommonUIGet::alertBox(w("buySuccess"));
    showFirstPage();
}

// --- Selling --------------------------------------------------------------------------------------------------------

// No push tells that a resting player was sold, so the room is asked for first.
void FreeBuyMediator::showSell()
{
    if (Global::isOpenRoom())
        RestingRoom::askForPlayers();
    ask(Service::MYTRADEPLAYER);
    wantsToSell_ = true;
}

// Somebody may have bought one of them.
void FreeBuyMediator::respondToPlayersChanged()
{
    if (sellPane_ && sellPane_->parent())
        ask(Service::MYTRADEPLAYER, {}, Overlay::none);
}

void FreeBuyMediator::respondToMyTradePlayer(Ref<DefaultData> reply)
{
    if (!std::exchange(wantsToSell_, false) && !(sellPane_ && sellPane_->parent()))
        return; // he has closed the form meanwhile
    if (Global::myTeamInfo->grade < FreeBuyConst::grade)
        return CommonUIGet::alertBox(w("minGrade", FreeBuyConst::grade));
    if (!sellPane_) {
        sellPane_
            = make<SellPane>(SaleForm::Acts {.sell = [this](const Value& request) { ask(spends(Service::SENDTRADE), request); },
                .revoke = [this] { askAbout(sellPane_->selData->playerId, Service::CANCELTRADE); },
                .showLog = [this] { askAbout(sellPane_->selData->playerId, Service::TRADELOG); }});
        sellPaneCloses_ = sellPane_->on(events::removed, this, [this] { showFirstPage(); });
    }
    if (!sellPane_->parent())
        Global::main->add(sellPane_);
    sellPane_->showSellPlayer(Listings(reply->val));
}

void FreeBuyMediator::listingChanged(const DefaultData& reply, const Echo& asked, const char* word)
{
    if (asked.unasked() || refused(reply))
        return;
    CommonUIGet::alertBox(w(word));
    showSell();
}

void FreeBuyMediator::respondToPropChange()
{
    if (sellPane_)
        sellPane_->showTickets();
}

// --- Past deals -----------------------------------------------------------------------------------------------------

void FreeBuyMediator::respondToTradeLog(Ref<TradeLogDataList> deals)
{
    const Ref<FreeBuyPlayerInfoMc> card = card_.lock();
    if (!(card && card->stage()) && !(sellPane_ && sellPane_->stage()))
        return; // he has closed what he asked from
    if (!comparePane_)
        comparePane_ = make<ComparePane>();
    comparePane_->show(deals);
}

}
