#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/buttons/RadioGroup.h"

namespace court {

// Asks for how long the resting room is to be rented, or its rent renewed.
class HireRoomView final : public BaseMC {
public:
    explicit HireRoomView(std::function<void(int tier)> hire);
    void show();
    void close();

private:
    int type() const { return tiers_->val().integer(); }
    void showChoice();
    void strikeOut(const std::string& listPrice);

    Ref<RadioGroup> tiers_;
    bool reduced_ = false; // what he reads is the event's price
};

}
