#include "modules/court/RoomMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/stores/Player.h"
#include "common/stores/RestingRoom.h"
#include "common/util/ObjUtil.h"
#include "modules/court/CourtConst.h"
#include "modules/court/RoomRules.h"

namespace court {

RoomMediator::RoomMediator(const Ref<CourtBack>& back)
    : Mediator("roomMediator", back, "Court")
    , court_(back)
    , needed_(make<Needed>(*this, [this] { removeRestingRoom(); }))
{
    hears(Service::RoomPlayerInfo, "roomPlayerInfo", &RoomMediator::respondToRoomPlayerInfo);
    hears(Service::MYTRADEPLAYER, "myTradePlayer", &RoomMediator::respondToMyTradePlayer);
    hears(Service::HireRoom, "hireRoom", &RoomMediator::respondToHireRoom);
    hears(Service::SwapRoomPlayer, "swapRoomPlayer", &RoomMediator::respondToSwapRoomPlayer);
    hears(Service::SENDTRADE, "sendTrade", &RoomMediator::respondToSendTrade);
    hears(Service::CANCELTRADE, "cancelTrade", &RoomMediator::respondToCancelTrade);
    hears(Service::TRADELOG, "tradeLog", &RoomMediator::respondToTradeLog);
    on("roomPlayersChanged", &RoomMediator::respondToRoomPlayersChanged);
    on("propChange", &RoomMediator::respondToPropChange);
    on("moneyChange", &RoomMediator::respondToMoneyChange);
}

void RoomMediator::onRemove()
{
    removeRestingRoom();
    if (comparePane)
        comparePane->leave();
}

// --- The room -------------------------------------------------------------------------------------------------------

bool RoomMediator::canUseRestingRoom()
{
    return Global::myTeamInfo->grade >= CourtConst::MIN_LEVEL_USE_RESTINGROOM;
}

void RoomMediator::showRestingRoomView()
{
    if (!canUseRestingRoom())
        return;
    if (!room_) {
        const RestingRoomView::Acts acts {
            .pressed = [this] { onRoomPlayerMouseDown(); },
            .hire = [this] { showHireRoomView(); },
            .sell = [this] { showSellPlayerView(); },
        };
        room_ = make<RestingRoomView>(acts, court_->hand);
    }
    room_->updateItemBg();
    Global::main->add(room_);
    if (Global::isOpenRoom())
        askForPlayers();
}

void RoomMediator::removeRestingRoom()
{
    cancel(unlessHeCame_);
    needed_->forget();
    if (!room_)
        return;
    room_->clearSelected();
    room_->leave();
    if (sale_)
        sale_->leave();
    if (hire_)
        hire_->close();
}

void RoomMediator::askForPlayers()
{
    request_ = RestingRoom::nextRequest();
    needed_->ask(Service::RoomPlayerInfo, {}, Overlay::none);
}

void RoomMediator::respondToRoomPlayerInfo(Ref<TeamPlayerList> room)
{
    RestingRoom::take(*room, request_);
}

void RoomMediator::respondToRoomPlayersChanged()
{
    cancel(unlessHeCame_);
    needed_->came(Service::RoomPlayerInfo);
    if (!room_ || !room_->parent())
        return;
    room_->fill(Player::roomPlayers);
    ask(Service::MYTRADEPLAYER);
}

void RoomMediator::respondToMyTradePlayer(Ref<DefaultData> reply)
{
    if (!room_)
        return;
    room_->updateSellingIcon(Listings(reply->val));
    if (sale_ && sale_->selData && !Player::getMyRoomPlayerById(sale_->selData->playerId))
        sale_->leave(); // somebody has bought him
    updateSellPlayerView();
}

// --- Its rent -------------------------------------------------------------------------------------------------------

void RoomMediator::showHireRoomView()
{
    if (!hire_)
        hire_ = make<HireRoomView>([this](int tier) {
            ask(spends(Service::HireRoom), {{"tp", tier}}, Overlay::none, RestingRoom::rented());
        });
    hire_->show();
}

void RoomMediator::respondToHireRoom(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply) || asked.unasked())
        return;
    if (hire_)
        hire_->close(); // he may have opened it again, as no answer came
    if (room_)
        room_->updateItemBg();
    CommonUIGet::alertBox(w("hireSuccess"));
}

// --- Moves ----------------------------------------------------------------------------------------------------------

void RoomMediator::onRoomPlayerMouseDown()
{
    updateSellPlayerView();
    if (const Place* const held = court_->hand->from)
        swapWith(*held, "hasTheSamePlayerInRoom");
}

bool RoomMediator::takesPlace(const Spot& place)
{
    if (!court_->hand->fromRoom)
        return false;
    swapWith(place, "hasTheSamePlayerInPos");
    return true;
}

// When the rent has run out players can still leave, but none comes in.
void RoomMediator::swapWith(Spot place, const char* twinsWord)
{
    constexpr double briefly = 1000;
    const Ref<TeamPlayerData> resting = room_->getSelectPlayer();
    const int restingId = resting ? int(resting->playerId) : 0, sofa = court_->hand->slot;
    room_->clearSelected();
    court_->putDown();
    if (place.taken() && RoomRules::getLeftTime() < 0)
        return CommonUIGet::alertBox(w("OutOfDate"), briefly);
    if (RoomRules::hasTheSamePlayer(place, restingId))
        return CommonUIGet::alertBox(w(twinsWord), briefly);
    RestingRoom::exchange(*this, place.playerId, restingId, sofa);
}

// Who has moved, the roster tells that the server pushes. The room's own list has been asked for, and may stay out.
void RoomMediator::respondToSwapRoomPlayer(Ref<DefaultData> reply)
{
    if (refused(*reply) || !room_ || !room_->parent())
        return;
    cancel(unlessHeCame_);
    unlessHeCame_ = later(LoadingBar::patience, this, [this] { askForPlayers(); });
}

// --- Sales ----------------------------------------------------------------------------------------------------------

void RoomMediator::showSellPlayerView()
{
    if (!sale_)
        sale_ = make<SellPlayerView>(
            SellPlayerView::Acts {.sell = [this](const Value& request) { ask(spends(Service::SENDTRADE), request); },
                .revoke = [this] { askAboutSale(Service::CANCELTRADE); },
                .showLog = [this] { askAboutSale(Service::TRADELOG); }});
    ObjUtil::addMC(Global::main, sale_);
    veilBeneath(*sale_, room_.get());
    updateSellPlayerView();
}

void RoomMediator::updateSellPlayerView()
{
    if (sale_ && sale_->parent() && room_->getSelectPlayer())
        sale_->setData(room_->getSelectPlayer(), room_->IsUnSelling());
}

void RoomMediator::respondToPropChange()
{
    if (sale_)
        sale_->showTickets();
}

// No push tells that a resting player was sold, only the one for his price: those behind him have moved up.
void RoomMediator::respondToMoneyChange()
{
    if (room_ && room_->parent() && room_->sells())
        askForPlayers();
}

void RoomMediator::askAboutSale(int service)
{
    ask(service, {{"playerId", sale_->selData->playerId}});
}

void RoomMediator::respondToSendTrade(Ref<DefaultData> reply, const Echo& asked)
{
    saleChanged(*reply, asked, "sendSuccess");
}

void RoomMediator::respondToCancelTrade(Ref<DefaultData> reply, const Echo& asked)
{
    saleChanged(*reply, asked, "revokeSuccess");
}

void RoomMediator::saleChanged(const DefaultData& reply, const Echo& asked, const char* word)
{
    if (refused(reply))
        return;
    CommonUIGet::alertBox(w(word));
    ask(Service::MYTRADEPLAYER);
    if (sellsStill(asked))
        sale_->leave();
}

void RoomMediator::respondToTradeLog(Ref<TradeLogDataList> deals, const Echo& asked)
{
    if (!sellsStill(asked))
        return;
    if (!comparePane)
        comparePane = make<ComparePane>();
    comparePane->show(deals);
}

bool RoomMediator::sellsStill(const Echo& asked) const
{
    return sale_ && sale_->selData && sale_->selData->playerId == asked["playerId"].integer();
}

}
