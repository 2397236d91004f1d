#pragma once

#include "common/base/BaseMC.h"
#include "records/dynasty.h"

namespace famousPK {

// The ten reward cards of the week: one is turned for free, two more for coupons. Only the server knows what lies behind
// them, and each of its lists holds all picks so far.
class FamousPKRewardBack final : public BaseMC {
public:
    FamousPKRewardBack();
    void init(const PKDynastyGiftListData& reward);
    void pickRefused() { unsure_ = false; }

private:
    Ref<View> layCard(int number);
    void showOne(const PKDynastyGiftData& gift);
    void clickCard(int number);

    int picked_ = 0;
    // A pick has no answer yet. If it was made, another would cost coupons that he does not mean to pay: a tap asks for the list.
    bool unsure_ = false;
    int clickIndex = -1; // only the card that he has just tapped is announced
};

}
