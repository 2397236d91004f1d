#pragma once

#include "modules/famousPK/FamousPKFaceBack.h"
#include "modules/famousPK/FamousPKRewardBack.h"
#include "records/generic.h"

namespace famousPK {

// Shows what the server sends: the screen that got a record last lies on top, but none over the cards. Until then the module is
// empty, so the hub may open it anywhere for the cards that follow a win.
class FamousPKMediator final : public Mediator {
public:
    explicit FamousPKMediator(const Ref<View>& view);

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
    FamousPKFaceBack& face(); // on top, but for the cards

    void respondToInitShowRewrad();
    void respondToShowReward(Ref<PKDynastyGiftListData> picks);
    void respondToGetReward(Ref<PKDynastyGiftListData> picks);
    void respondToPicks(Ref<PKDynastyGiftListData> picks);

    bool showsCards() const { return reward_back && reward_back->stage(); }

    const Ref<View> back;
    Ref<FamousPKFaceBack> face_back;
    Ref<FamousPKRewardBack> reward_back;
    bool beenKicked = false; // the push of the room that he was thrown out of is still to come
};

}
