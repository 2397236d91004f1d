#pragma once

#include "common/base/BaseMC.h"
#include "display/Tween.h"
#include "modules/swap/BalanceBar.h"
#include "modules/swap/SwapInfoMc.h"
#include "modules/swap/SwapPlayerImg.h"

namespace swapping {

// The room: the own squad down the left, the other one on top, the balance between them. It shows a deal and decides nothing.
class SwapRoomBack final : public BaseMC {
public:
    struct Acts {
        std::function<void(int playerId)> tappedOwn, tappedOther;
        Task agree, confirm, leave;
    };
    SwapRoomBack(const Deal& deal, Acts acts);

    // Everybody whose place has changed flies to his pan, or back to his seat.
    void showOffers(const Deal& deal, bool flying = true);
    void showAgreements(const Deal& deal);
    void flushLocks();
    bool ownPlayerJustFlew() const { return Clock::now() < ownRestAt_; }

    const Ref<BalanceBar> bar = make<BalanceBar>();
    const Ref<MeSwapInfoMc> meInfo; // none for an onlooker

private:
    struct Squad {
        std::function<void(int)> tapped;
        std::vector<Ref<Container>> pans;
        std::map<int, Ref<Container>> seats, standsOn; // by player
        std::map<int, Ref<SwapPlayerImg>> pictures;
    };
    Ref<Container> drawSquad(Squad& squad, const Side& side, const char* seatArt, int columns, Point step);
    Ref<SwapPlayerImg> pictureOf(Squad& squad, const Side& side, int playerId);
    bool rearrange(Squad& squad, const Side& side);
    void fly(const Ref<SwapPlayerImg>& picture, const Ref<Container>& target);
    void land();

    const Ref<SwapInfoMc> info_;
    Squad own_, other_;
    std::vector<Ref<Tween>> flights_;
    TimerId weighing_ = 0;
    double ownRestAt_ = 0;
};

}
