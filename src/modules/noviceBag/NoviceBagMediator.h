#pragma once

#include "modules/noviceBag/NoviceBagBack.h"
#include "records/generic.h"

namespace noviceBag {

// The gifts of a club's first seven days. Each can be claimed on its own day only.
class NoviceBagMediator final : public Mediator {
public:
    explicit NoviceBagMediator(const Ref<NoviceBagBack>& view);
    void onRegister() override;

private:
    void respondToDayList(Ref<ActiveLoginDayDateList> days);
    void respondToGetAward(Ref<DefaultData> reply, const Echo& asked);

    const Ref<NoviceBagBack> back_;
    Ref<ActiveLoginDayDateList> globalData;
};

}
