#pragma once

#include "common/base/Needed.h"
#include "common/kit/windows/ComparePane.h"
#include "modules/myTeamPlayer/MyTeamPlayerBack.h"
#include "modules/myTeamPlayer/PlayerEquMediator.h"

namespace myTeamPlayer {

// The players of one club. Those of the own one can be fired, locked, sent to rest and dressed; another's only looked at.
// Who opens it says in RookieConst::myteamType and playerObj what it is to show.
class MyTeamPlayerMediator final : public Mediator {
public:
    explicit MyTeamPlayerMediator(const Ref<MyTeamPlayerBack>& back);
    void onRegister() override;
    void onRemove() override;

    // --- For the equipment pane ---
    int currPlayerId = 0;
    bool showsOwnClub() const { return club_.isMe(); }
    bool showsCard() const { return bool(back_->find("PlayerInfo")); }
    void respondToViewTeamPlayer();
    void showOverList(const Ref<DisplayObject>& pane); // in place of the card or the equipment pane; none: the list is free
    void redraw(); // the list and the pane's player, from the stores; nothing opens or closes
    void backToList();
    void toggleLock();

private:
    void showPlayers(Roster club, int playerId = 0);
    void showOwnWithout(int playerId);
    void turnTo(const std::string& position, int page);
    void respondToViewPlayer(Value who);
    void respondToViewTeam(Ref<TeamPlayerList> other, const Echo& asked);
    void showViewPlayer(const Roster& club);
    void respondToPlayersChanged();
    void choose(int playerId);

    void showInfo(bool closesScreen);
    std::vector<Ref<DisplayObject>> cardButtons();
    void respondToPlayerPriceChangeddd(Ref<MoneyList> prices);
    void respondToShowKXLPlayerData(Ref<KXLScorePlayerDataList> games);
    void viewPlayerRank();
    void respondToTradeLogForPlayerInfo(Ref<TradeLogDataList> deals, const Echo& asked);

    void respondToFirePlayer(Ref<DefaultData> reply, const Echo& asked);
    void respondToSwapRoomPlayer(Ref<DefaultData> reply, const Echo& asked);

    void closeLock();
    void openLock();
    void sendLock(int playerId, int mode);
    void respondToLockPlayer(Ref<DefaultData> reply, const Echo& asked);

    const Ref<MyTeamPlayerBack> back_;
    const Ref<PlayerEquMediator> equM;
    Roster club_;
    std::string cuurPosString; // the position that stands first; empty: none
    int curPage = 0;
    const Ref<Needed> needed_; // the record of another club
    double awaitedClub_ = 0; // its id
    int curPId = 0; // whom of it to show
    Ref<ComparePane> comparePane;
};

}
