#pragma once

#include "common/kit/windows/BoxView.h"

namespace fans {

// Asks how many coupons the club gives to its group. The amount stays from one showing to the next.
class DonationMoneyMC final : public BoxView {
public:
    DonationMoneyMC();
    void show(const Counted* owner);

private:
    void openKeypad();
    void check();
    void complain(const std::string& why);

    const Ref<TextField> inputTxt;
};

}
