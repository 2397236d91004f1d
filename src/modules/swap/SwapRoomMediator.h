#pragma once

#include "modules/swap/SwapRoomBack.h"
#include "records/generic.h"

namespace swapping {

// Two clubs offer, agree and confirm. The server owns the table: a tap only asks, and the room follows the push.
class SwapRoomMediator final : public Mediator {
public:
    SwapRoomMediator(const Ref<View>& back, Task closeSwapRoom);
    void onRemove() override;
    std::optional<std::string> leavingAsks() const override; // of one of the two clubs, until the swap is carried out

    void initSwapRoom(const Ref<SwapTeamList>& room); // in place of the one that is shown
    bool isOpen() const { return bool(screen_); }
    void end(); // the swap is carried out: nothing answers any more

private:
    void toggle(int playerId);
    void respondToPlayerChange(Ref<SwapMoveData> push);
    void respondToPlayerPriceUpdate();
    void checkOffers();
    void agree();
    void confirm();
    void showAhead(bool& step);
    void respondToConfirmSwap(Ref<DefaultData> reply, const Echo& asked);
    void exitSwapRoom();
    void getUp();
    void showState();
    bool wouldBeOverCap() const;
    const char* nextStep() const;
    void showPlayerTip(int playerId);
    void respondToFlushSwapPlayer();
    void askTable(int service, Value params = {}, Answer then = {}); // without the overlay
    void removeScreen();
    void switchChannel(bool open);

    struct Table {
        int id;
        Deal deal;
        std::string error {};
        bool valid = false, ticked = false, confirmed = false, ended = false;
        Offer sent {}; // the last one, on which the next tap builds …
        double sentUntil = 0; // … up to this time, or to the push that shows it
        TimerId overdue = 0; // takes back what shows before the server has said it

        bool bothAgreed() const { return deal.own.agreed && deal.other.agreed; }
    };

    const Ref<View> back_;
    const Task closeSwapRoom_;
    std::optional<Table> table_;
    Ref<SwapRoomBack> screen_;
};

}
