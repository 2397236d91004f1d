#pragma once

#include "common/base/BaseMC.h"
#include "modules/scouts/Offer.h"

namespace scouts {

class ScoutsMediator;

// The scout's office: the offer pinned to his board, the buttons on his desk, and the ways to the friends' scouts.
class ScoutsBack final : public BaseMC {
public:
    ScoutsBack();
    void init(ScoutsMediator& mediator);
    void beClose() override;

    void showMeans();
    void showButtons(bool ownOffer);
    void showOffer(const Offer& offer);
    void showChoice(int playerId, bool canSign); // 0: the mystery player

private:
    Ref<DisplayObject> cardOf(const PlayerData& player, bool isSigned);
    void makeSpecialCards();
    void addFriendControls();
    void stepToFriend(int step);
    void viewFriend(double teamId);

    ScoutsMediator* mediator_ = nullptr;
    std::map<int, Ref<View>> cards_;
    Ref<View> mystery_, placeholder_;
    const Ref<Clip> frame_;
    int mysticPrice_ = 0;
    int salary_ = 0; // of the chosen player, while he can be signed
    int friendScoutsIndex = -1;
};

}
