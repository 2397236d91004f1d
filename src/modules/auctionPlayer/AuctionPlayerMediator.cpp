#include "modules/auctionPlayer/AuctionPlayerMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/Signing.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/PlayerInfo.h"
#include "common/stores/Player.h"
#include "common/stores/PriceHistory.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "modules/auctionPlayer/AuctionMCBack.h"
#include "modules/auctionPlayer/AuctionPlayerBack.h"
#include "modules/auctionPlayer/BidRules.h"
#include "platform/Text.h"

namespace auctionPlayer {

AuctionPlayerMediator::AuctionPlayerMediator(const Ref<AuctionPlayerBack>& view)
    : Mediator("auctionPlayerMediator", view, "AuctionPlayer")
    , back_(view)
{
    hears(Service::AUCTIONPLAYERENTRY, "auctionEntry", &AuctionPlayerMediator::respondToAuctionEntry);
    hears(Service::AUCTIONPLAYERBID, "auctionBid", &AuctionPlayerMediator::respondToAuctionBid);
    hears(Service::AUCTIONMYBID, "myAuctionBid", &AuctionPlayerMediator::respondToMyAuctionBid);
    hears(Service::AUCTIONPLAYERSIGNUP, "auctionSignUp", &AuctionPlayerMediator::respondToAuctionSignUp);
    hears(Service::AUCTIONPLYERRFLUSH, "playerFlush", &AuctionPlayerMediator::respondToPlayerFlush);
    hears(Service::PLAYERPRICECHANGE, "playerPriceChange", &AuctionPlayerMediator::respondToPlayerPriceChange);
    on("propChange", &AuctionPlayerMediator::respondToPropChange);
}

void AuctionPlayerMediator::onRegister()
{
    back_->init(*this);
    askEntry();
}

// --- The phase and its clock ----------------------------------------------------------------------------------------

void AuctionPlayerMediator::askEntry()
{
    ask(Service::AUCTIONPLAYERENTRY);
}

void AuctionPlayerMediator::respondToPlayerFlush()
{
    count_down = true;
    askEntry();
}

void AuctionPlayerMediator::respondToAuctionEntry(Ref<BidPlayerDataList> reply)
{
    latest_ = reply;
    const double left = ObjUtil::toNumber(reply->surplusTime);
    if (*reply->status == BidRules::notStarted)
        back_->write("leftTime", w("auctionNoStart"));
    if (*reply->status == BidRules::finished && left == 0)
        back_->writeHtml("leftTime", w("auctionEnd") + "<b>0" + Global::word("Second") + "</b>");
    if (count_down && left >= 1000) {
        count_down = false;
        countdown_.start(
            this, left / 1000, [this](int) { showTime(countdown_.left()); }, [this] { count_down = true; });
    }
    showAuction(false);
}

void AuctionPlayerMediator::showTime(int seconds)
{
    const int status = latest_->status;
    if (seconds <= 0 || (status != BidRules::bidding && status != BidRules::pausing))
        return;
    back_->write("leftTime", (status == BidRules::bidding ? w("auctionEnd") : w("auctionStart")) + say::hoursLeft(seconds));
}

// --- The players ----------------------------------------------------------------------------------------------------

bool AuctionPlayerMediator::inBidding() const
{
    return !previous_ && *latest_->status == BidRules::bidding;
}

bool AuctionPlayerMediator::isOver() const
{
    return previous_ || *latest_->status == BidRules::pausing || *latest_->status == BidRules::finished;
}

bool AuctionPlayerMediator::canSign() const
{
    return !inBidding() && OtherClub::isOwn(selected_->winTeamId) && *selected_->isGet == 0;
}

bool AuctionPlayerMediator::hadPrevious() const
{
    return latest_->preBidPlayerData && !latest_->preBidPlayerData->playerList.empty();
}

void AuctionPlayerMediator::toggle()
{
    if (latest_)
        showAuction(!previous_);
}

void AuctionPlayerMediator::showAuction(bool previous)
{
    using Caption = AuctionPlayerBack::Caption;
    previous_ = previous;
    const int chosen = selected_ ? *selected_->bidPlayerId : 0;
    selected_ = nullptr;
    const Ref<BidPlayerInfoData> auction = previous ? latest_->preBidPlayerData : latest_->currBidPlayerData;
    const List<Ref<BidPlayerData>> lots = auction ? auction->playerList : List<Ref<BidPlayerData>>();
    bidId_ = auction ? *auction->bidId : 0;
    back_->showLots(lots, inBidding() ? Caption::bids : isOver() ? Caption::result : Caption::none, previous);
    back_->part<GeneralBtn>("toggleBtn")->isGray(!previous && !hadPrevious());
    const Ref<BidPlayerData> same = lots.find([chosen](const Ref<BidPlayerData>& lot) { return *lot->bidPlayerId == chosen; });
    if (!lots.empty())
        select(same ? same : lots[0]);
}

void AuctionPlayerMediator::select(const Ref<BidPlayerData>& lot)
{
    selected_ = lot;
    back_->showSelected(*lot, inBidding() ? w("bidPlayer") : canSign() ? w("signUpBtn") : w("lookUpBtn"));
}

void AuctionPlayerMediator::act()
{
    if (selected_)
        canSign() ? sign() : askBids(bidId_, selected_->bidPlayerId);
}

void AuctionPlayerMediator::askInfo()
{
    if (selected_)
        PriceHistory::ask(*this, *selected_->bidPlayerId);
}

void AuctionPlayerMediator::respondToPlayerPriceChange(Ref<MoneyList> reply)
{
    const int playerId = PriceHistory::keep(*reply);
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId);
    if (!player || !selected_ || *selected_->bidPlayerId != playerId)
        return;
    if (!info_)
        info_ = make<PlayerInfo>();
    ObjUtil::addMC(back_, info_, {.x = 0, .y = 0});
    info_->init(player, {.prices = reply->list, .salary = std::to_string(*selected_->price), .ranking = player->rank});
}

// --- Bidding --------------------------------------------------------------------------------------------------------

void AuctionPlayerMediator::askBids(int bidId, int playerId)
{
    ask(Service::AUCTIONMYBID, {{"bidId", bidId}, {"playerId", playerId}});
}

void AuctionPlayerMediator::respondToMyAuctionBid(Ref<MyBidPlayerMoneyData> reply, const Echo& asked)
{
    if (!selected_ || *selected_->bidPlayerId != asked["playerId"].integer())
        return; // he has chosen another one meanwhile
    if (!bidPanel_)
        bidPanel_ = make<AuctionMCBack>(*this);
    ObjUtil::addMC(back_, bidPanel_, {.x = 0, .y = 0});
    bidPanel_->show(*reply, isOver());
}

void AuctionPlayerMediator::bid(int playerId, int start, int end)
{
    ask(spends(Service::AUCTIONPLAYERBID), {{"playerId", playerId}, {"startPrice", start}, {"endPrice", end}});
}

void AuctionPlayerMediator::respondToAuctionBid(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply) || asked.unasked())
        return;
    askEntry();
    CommonUIGet::alertBox(w("auctionWin"));
    if (const int playerId = asked["playerId"].integer(); bidPanel_ && bidPanel_->shows(playerId))
        askBids(bidId_, playerId);
}

void AuctionPlayerMediator::respondToPropChange()
{
    if (bidPanel_)
        bidPanel_->showTokens();
}

// --- Signing --------------------------------------------------------------------------------------------------------

void AuctionPlayerMediator::sign()
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(*selected_->bidPlayerId);
    const std::string name = player ? player->shortName : w("aPlayer");
    const int price = selected_->winPrice;
    const Value request {{"bidId", bidId_}, {"playerId", *selected_->bidPlayerId}};
    CommonUIGet::confirmBox(
        w("ConfirmSign", text::escaped(name)) + w("SignNormalMoney", price), this, [this, name, price, request] {
            if (Signing::passes(w, name, price))
                ask(spends(Service::AUCTIONPLAYERSIGNUP), request);
        });
    if (Signing::overCap(*selected_->price) > 0)
        CommonUIGet::alertBox(w("overCap"));
}

void AuctionPlayerMediator::respondToAuctionSignUp(Ref<DefaultData> reply)
{
    if (refused(*reply))
        return;
    CommonUIGet::alertBox(w("signUpWin"));
    askEntry();
}

}
