#pragma once

#include "common/base/BaseMC.h"
#include "modules/buyTicket/PackCount.h"

namespace buyTicket {

// The ticket window: how many packs, the buttons that pay, and a line that says how it stands.
class BuyTicketBack final : public BaseMC {
public:
    BuyTicketBack();

    int packs() const { return count_.packs(); }
    void status(const char* word);
    void showBuy(bool shown); // and "another amount", where the channel has it
    void showRestore(bool shown);
    void showBalance();

    Signal<> onBuy, onBuyOther, onRestore;

private:
    void addStepper(const char* button, int direction);
    void showCount();

    PackCount count_;
    Listening held_;
};

}
