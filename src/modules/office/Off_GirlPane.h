#pragma once

#include "common/base/View.h"
#include "common/kit/buttons/GeneralBtn.h"

namespace office {

// The card of the secretary who is in office when it is made. Its owner says what the buttons do.
class Off_GirlPane final : public View {
public:
    Off_GirlPane();

    const Ref<GeneralBtn> dailyBtn, talentBtn, pkHistoryBtn, changeBtn;
};

}
