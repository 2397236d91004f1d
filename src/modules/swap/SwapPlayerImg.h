#pragma once

#include "common/base/View.h"
#include "common/kit/figures/PlayerFigure.h"

namespace swapping {

// One player of a squad, as he sits on his seat or stands on a pan.
class SwapPlayerImg final : public View {
public:
    SwapPlayerImg(int playerId, int salary);
    void flushLock();
    void grey(bool grey);

    const int playerId;

private:
    const Ref<PlayerFigure> card_;
};

}
