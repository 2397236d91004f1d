#pragma once

#include "common/base/View.h"
#include "common/util/SecondTicks.h"

namespace draft {

// The ten order cards, face down, under the clock of the draw.
class FlopBack final : public View {
public:
    FlopBack();

    void startClock(double milliseconds);
    void allowDraw(const std::function<void(int number)>& draw);
    void endDraw();
    // Number 0 is the first card that is still closed. False when there was none to turn, or the club has its card.
    bool overTurn(int number, double teamId, int position);

private:
    struct Card {
        Ref<View> art;
        bool isOpen = false;
        double teamId = 0;
    };
    std::vector<Card> cards_;
    SecondTicks clock_;
};

}
