#pragma once

#include "common/base/BaseMC.h"
#include "common/base/LoginState.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "records/dynasty.h"

namespace famousPK {

// A room of the group fight: each of its five slots stands beneath the team that it will meet. The owner swaps two by
// drawing a finger from one to the other. Nothing changes here before the server has pushed it, and the cross only closes the
// screen: the club stays a member.
class FamousPKGroupFightRoomBack final : public BaseMC {
public:
    FamousPKGroupFightRoomBack();

    void showMember(const Ref<MyPKDynastyRoomData>& room);
    void beClose() override;
    Value chatPlace(double aboveButton);

    bool closed = false; // by the manager: no push that was on its way opens it again

private:
    void addSlot(int slot);
    void showCard(int slot, bool mayRemove);
    Ref<PKDynastyUserData> memberAt(int slot) const; // none: it is empty

    void start();
    void quit();
    void kick(int slot) const;
    void pressOn(int slot); // -1: none
    void releaseOn(int slot);
    void openMenu(int slot) const;

    static inline int& talkOf_ = perLogin<int>(); // the room whose talk the chat keeps

    std::vector<Ref<View>> mcardArr;
    Ref<GeneralBtn> startGameBtn, quitGameBtn;
    Ref<MyPKDynastyRoomData> myRoomData = make<MyPKDynastyRoomData>();
    bool isRoomOwner = false, isReady = false;
    int tempClickPos = -1;
};

}
