#pragma once

#include "modules/famousPK/FamousPKFaceBack.h"
#include "modules/famousPK/FamousPKRewardBack.h"
#include "records/generic.h"

namespace famousPK {

// Shows what the server sends: the screen that got a record last lies on top. Until then the module is empty, so the hub may
// open it anywhere for the cards that follow a win.
class FamousPKMediator final : public Mediator {
public:
    explicit FamousPKMediator(const Ref<View>& view);
    void onRegister() override;

private:
    void respondToInitWarmUp();
    void respondToWarmupEntry(Ref<PKDynastyWarmUpList> results);
    void respondToWarmupStart(Ref<DefaultData> reply, const Echo& asked);

    void respondToInitGroup();
    void respondToGrouplist(Ref<PKDynastyData> rooms);
    void respondToTableMsg(Ref<PKDynastyData> rooms);
    void respondToRoomMsg(Bytes room);
    void respondToKicked(Ref<DefaultData> push);
    void respondToWish(Ref<DefaultData> reply) { refused(*reply); }
    void respondToSeatWish(Bytes answer);
    void respondToMsg(std::string line);
    FamousPKFaceBack& face(); // on top

    void respondToInitShowRewrad();
    void respondToGetReward(Ref<PKDynastyGiftListData> picks);
    void respondToPicks(Ref<PKDynastyGiftListData> picks);

    const Ref<View> back;
    Ref<FamousPKFaceBack> face_back;
    Ref<FamousPKRewardBack> reward_back;
    bool beenKicked = false; // the push of the room that he was thrown out of is still to come
};

}
