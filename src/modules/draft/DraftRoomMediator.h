#pragma once

#include "modules/draft/DraftConst.h"
#include "modules/draft/RoomMediator.h"
#include "records/signing.h"

namespace draft {

// The server runs the room and sends all of it at each change; this shows it, and sends the manager's card and pick.
class DraftRoomMediator final : public RoomMediator {
public:
    explicit DraftRoomMediator(const Ref<View>& root);
    void onRemove() override { roomLeft(); }
    std::optional<std::string> leavingAsks() const override; // not of who only watches, nor when the draft is over

    void showDraftRoom(const Ref<DraftOneData>& room);

private:
    void tellChat(const std::string& notification, const Value& body) const;
    void beginShow(Ref<DraftOneData> room);
    void announcePicks(const std::vector<Ref<DraftUserData>>& clubs);
    void showDraw();
    void respondToSelectCard(Ref<DefaultData> reply);
    void updateAllCardState(Ref<DraftCarList> drawn);
    bool ownTurn() const;
    void showTurn();
    void callHimBack();
    void choosePlayer(const Ref<PlayerData>& player, bool free) override;
    void respondToSelectPlayer(Ref<DefaultData> reply);
    void respondToMsg(const std::string& line);
    void respondToRefreshPlayers();
    void exitDraftRoom() override;
    void roomLeft();

    Ref<DraftOneData> draftOnedata;
    List<Ref<DraftSelData>> selPlayerTeamList; // the picks that are known; their flag: it has been announced
    bool isStandBy = true; // the manager only watches
    TimerId call_ = 0;
    int oldState = DraftConst::waiting;
};

}
