#include "modules/draft/RoomMediator.h"

#include "common/Service.h"
#include "common/stores/PriceHistory.h"

namespace draft {

RoomMediator::RoomMediator(std::string name, const Ref<View>& root)
    : Mediator(std::move(name), root, "Draft")
    , root_(root)
{
    on("moneyChange", &RoomMediator::respondToMoneyChange);
    on("topChange", &RoomMediator::respondToMoneyChange);
    on("playersChanged", &RoomMediator::respondToMoneyChange); // who goes to rest clears a seat, and changes no money
    hears(Service::PLAYERPRICECHANGE, "playerPriceChange", &RoomMediator::respondToPlayerPriceChange);
}

void RoomMediator::buildRoom(Candidates::Pool pool)
{
    removeRoom();
    back_ = root_->add(make<DraftRoomBack>(pool));
    back_->onExit.add(this, [this] { exitDraftRoom(); });
    back_->candidates->onLook.add(this, [this](int playerId) { PriceHistory::need(*this, playerId); });
    back_->candidates->onChoose.add(this, [this](const Ref<PlayerData>& player, bool free) { choosePlayer(player, free); });
}

void RoomMediator::removeRoom()
{
    root_->remove(std::exchange(back_, nullptr).get());
}

void RoomMediator::respondToMoneyChange()
{
    if (!back_)
        return;
    back_->updateMyTeamInfo();
    back_->candidates->followMoney();
}

void RoomMediator::respondToPlayerPriceChange(Ref<MoneyList> reply)
{
    const int playerId = PriceHistory::keep(*reply);
    if (back_)
        back_->candidates->card->showPlayerPriceChange(playerId, reply->list);
}

}
