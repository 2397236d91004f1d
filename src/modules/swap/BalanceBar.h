#pragma once

#include "common/base/View.h"
#include "modules/swap/Deal.h"

namespace swapping {

// The balance between the two offers. It does not tilt: a label on the side that gets more tells what it pays.
class BalanceBar final : public View {
public:
    BalanceBar();
    std::vector<Ref<Container>> pans(const std::string& side) const; // "home" or "away"
    void payMoney(const Offer& left, const Offer& right);

    enum Payer { nobody, leftPays, rightPays };
    int moneyTemp = 0;
    Payer moneyType = nobody;
};

}
