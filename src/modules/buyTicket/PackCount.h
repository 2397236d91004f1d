#pragma once

#include <algorithm>

namespace buyTicket {

// How many packs of coupons: 1 to 10, then whole tens up to 100. A button that is held goes on counting.
class PackCount {
public:
    static constexpr int couponsAPack = 60, most = 100;

    int packs() const { return packs_; }
    int coupons() const { return packs_ * couponsAPack; }

    void press(int direction) // 1 or -1
    {
        direction_ = direction;
        held_ = 1;
        step(direction > 0 ? packs_ >= 10 : packs_ > 19);
    }
    void release() { held_ = 0; }
    void frame()
    {
        if (held_ == 0 || ++held_ % 8 != 0 || (held_ == 8 && direction_ > 0))
            return;
        step(held_ >= 32 && (direction_ > 0 || packs_ > 19));
    }

private:
    void step(bool byTen)
    {
        packs_ = std::clamp(packs_ + direction_ * (byTen ? 10 : 1), 1, most);
        if (packs_ > 10)
            packs_ -= packs_ % 10;
    }

    int packs_ = 1, direction_ = 1, held_ = 0;
};

}
