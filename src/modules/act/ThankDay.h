#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/buttons/BaseButton.h"
#include "modules/act/ThankLottery.h"
#include "modules/act/ThankYell.h"

namespace act {

// The thanksgiving event: blessings, rules, the resting room's discount and the lottery. A page is built at its first choice.
class ThankDay final : public BaseMC {
public:
    explicit ThankDay(ThankDayMediator& mediator);

    Ref<ThankYell> blessings;
    Ref<ThankLottery> lottery; // none before its page was chosen

private:
    void choosePage(int page);
    Ref<DisplayObject> build(int page);

    ThankDayMediator& mediator_;
    std::string timeLine_;
    std::map<int, Ref<BaseButton>> buttons_;
    std::map<int, Ref<DisplayObject>> pages_;
    int page_ = 0;
};

}
