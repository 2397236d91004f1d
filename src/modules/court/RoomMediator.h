#pragma once

#include "common/base/Needed.h"
#include "common/kit/windows/ComparePane.h"
#include "modules/court/CourtBack.h"
#include "modules/court/HireRoomView.h"
#include "modules/court/RestingRoomView.h"
#include "modules/court/SellPlayerView.h"
#include "records/generic.h"

namespace court {

// The resting room, open while the court is in change mode: its rent, the moves between it and the squad, and the sale of its
// players. Its windows stand on the main panel, above the hub's bars, and are made at their first use.
class RoomMediator final : public Mediator {
public:
    explicit RoomMediator(const Ref<CourtBack>& back);
    void onRemove() override;

    static bool canUseRestingRoom();
    void showRestingRoomView();
    void removeRestingRoom();
    // A press on a place of the squad: true when it ended a move that began in the room.
    bool takesPlace(const Spot& place);

private:
    void askForPlayers();
    void respondToRoomPlayerInfo(Ref<TeamPlayerList> room);
    void respondToRoomPlayersChanged();
    void respondToMyTradePlayer(Ref<DefaultData> reply);

    void showHireRoomView();
    void respondToHireRoom(Ref<DefaultData> reply, const Echo& asked);

    void onRoomPlayerMouseDown();
    void swapWith(Spot place, const char* twinsWord);
    void respondToSwapRoomPlayer(Ref<DefaultData> reply);

    void showSellPlayerView();
    void updateSellPlayerView();
    void respondToPropChange();
    void respondToMoneyChange();
    void askAboutSale(int service);
    void respondToSendTrade(Ref<DefaultData> reply, const Echo& asked);
    void respondToCancelTrade(Ref<DefaultData> reply, const Echo& asked);
    void saleChanged(const DefaultData& reply, const Echo& asked, const char* word);
    void respondToTradeLog(Ref<TradeLogDataList> deals, const Echo& asked);
    bool sellsStill(const Echo& asked) const; // the player whom the request named

    const Ref<CourtBack> court_;
    const Ref<Needed> needed_; // who is in the room, once it is opened
    int request_ = 0;
    TimerId unlessHeCame_ = 0; // asks where a player is who has moved
    Ref<RestingRoomView> room_;
    Ref<HireRoomView> hire_;
    Ref<SellPlayerView> sale_;
    Ref<ComparePane> comparePane;
};

}
