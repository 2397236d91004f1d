#pragma once

#include "common/base/Mediator.h"
#include "modules/draft/DraftConst.h"
#include "modules/draft/DraftRoomBack.h"
#include "records/generic.h"
#include "records/signing.h"

namespace draft {

// The server runs the room and sends all of it at each change; this shows it, and sends the manager's card and pick. The
// guide's room has no record: it is played here, and only its pick is real.
class DraftRoomMediator final : public Mediator {
public:
    explicit DraftRoomMediator(const Ref<View>& root);
    void onRemove() override { roomLeft(); }

    void showDraftRoom(const Ref<DraftOneData>& room);
    bool shown() const { return bool(back_); }
    bool ownTurn() const;
    void needPrices(int playerId);
    void choosePlayer(const Ref<PlayerData>& player, bool free); // the one on the card, if any
    void managePlayers();
    void exitDraftRoom();
    void tellChat(const std::string& notification, const Value& body) const;

    bool inRookie = false;

private:
    void buildRoom();
    void beginShow(Ref<DraftOneData> room);
    void announcePicks(const std::vector<Ref<DraftUserData>>& clubs);
    void showDraw();
    void respondToSelectCard(Ref<DefaultData> reply);
    void updateAllCardState(Ref<DraftCarList> drawn);
    void showTurn();
    void respondToPlayerPriceChange(Ref<MoneyList> reply);
    void sendPick(const PlayerData& player);
    void respondToSelectPlayer(Ref<DefaultData> reply);
    void respondToMsg(const std::string& line);
    void respondToMoneyChange();
    void respondToRefreshPlayers();
    void roomLeft();
    void respondToRookieRoomList(Ref<DefaultData> pool);
    void endGuidedRoom();

    const Ref<View> root_;
    Ref<DraftRoomBack> back_;
    Ref<DraftOneData> draftOnedata;
    List<Ref<DraftSelData>> selPlayerTeamList; // the picks that are known; their flag: it has been announced
    bool isStandBy = true; // the manager only watches
    int oldState = DraftConst::waiting;
};

}
