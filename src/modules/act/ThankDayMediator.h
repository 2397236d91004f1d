#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "records/events.h"
#include "records/generic.h"

namespace act {

class ThankDay;

// Thanksgiving: its panel, the blessings and the lottery.
class ThankDayMediator final : public Mediator {
public:
    explicit ThankDayMediator(const Ref<View>& view);
    ~ThankDayMediator() override;

    void bless(const std::string& club, const std::string& message);

private:
    void respondToShowThankDay();
    void respondToPlayerInfo(Ref<DefaultData> blessings);
    void respondToSingleBless(Ref<DefaultData> reply);
    void respondToAutumnMainLottery(Ref<SysAtvLottoData> prizes);
    void respondToAutumnLottery(Ref<DefaultData> reply);
    void respondToPropChange();

    const Ref<View> back;
    Ref<ThankDay> thank;
    TimerId singleBless = 0; // runs while a blessing waits for its answer
};

}
