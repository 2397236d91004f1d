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

private:
    Ref<View> layCard(int number);
    void showOne(const PKDynastyGiftData& gift);
    void clickCard(int number);

    int picked_ = 0;
    int clickIndex = -1; // only the card that he has just tapped is announced
};

}
