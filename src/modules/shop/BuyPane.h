#pragma once

#include "common/kit/windows/BoxView.h"
#include "modules/shop/Ware.h"

class SelectPane;

namespace shop {

struct Purchase {
    Ware ware;
    int count;
    std::string friendId, friendName; // of a gift

    int total() const { return ware.price * count; }
};

// What the modal box shows to buy one ware, or to give it to a friend.
class BuyPane final : public BoxView {
public:
    using Act = std::function<void(const Purchase&)>;
    BuyPane(const Ware& ware, Act buy, Act give);

private:
    Purchase purchase() const;
    void offerGift(Act give);
    void act(const Act& step);
    void moneyChange();
    void showTip();

    const Ware ware_;
    const Ref<TextField> count_;
    Ref<SelectPane> friends_;
};

}
