#pragma once

#include "modules/fansSupportFight/FansPage.h"
#include "records/generic.h"

namespace fans {

// Whose group has won, or when the next battle opens.
class FansSupportWarResultMC final : public FansPage {
public:
    explicit FansSupportWarResultMC(const DefaultData& result);

private:
    void showWinner(int star);
};

}
