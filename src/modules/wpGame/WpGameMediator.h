#pragma once

#include "common/base/Mediator.h"
#include "common/base/Needed.h"
#include "records/generic.h"
#include "records/tournaments.h"

namespace wpGame {

class WpGameBack;

// The server runs the tournaments, and the hub opens their matches and tells how a round ended. This keeps the hall current.
class WpGameMediator final : public Mediator {
public:
    explicit WpGameMediator(const Ref<WpGameBack>& view);

    void signUp(int pkId) const;
    void signOff(int pkId) const;
    void enterWaitingRoom(int pkId) const;
    void lookAtRound(int pkId) const;

private:
    void onRegister() override;
    void respondToInitWpGameHall();
    void returnToHall();
    void respondToInitHall(Ref<PKGroupList> hall);
    void respondToHallChange(Ref<PKGroupData> change);
    void respondToSignWpgame(Ref<DefaultData> reply, const Echo& asked);
    void respondToExitWpgame(Ref<DefaultData> reply, const Echo& asked);
    void respondToWaitingWpgame(Ref<PKGroupWaitList> room, const Echo& asked);
    void respondToWaitingChange(Ref<PKGroupWaitList> room);
    void respondToViewPkList(Ref<PKGroupViewVsList> round, const Echo& asked);
    void respondToOpenWpGameWait(Ref<PKGroupStopData> result);
    void respondToWpGameOver();

    Ref<PKGroupData> getSingleWpGame(int pkId) const;
    bool changeSigned(const DefaultData& reply, const Echo& asked, bool signedUp);
    void showOrUpdateWpGameRow();
    void leaveWaitingRoom();
    void exitWpHall() const;

    const Ref<WpGameBack> back_;
    const Ref<Needed> needed_;
    enum class Place { hall, waitingRoom, nextRound };
    Place place_ = Place::hall; // where the manager is, or goes: the hall comes on with the server's answer
    List<Ref<PKGroupData>> wpGameRegularList;
    Ref<PKGroupWaitList> pkgwl; // the waiting room that he sits in
};

}
