#pragma once

#include "common/base/View.h"
#include "display/Shape.h"
#include "platform/Timer.h"

namespace pk {

// Covers a button while its cool-down runs: the colour comes back clockwise from three o'clock, beside the seconds left.
// The timer belongs to the login, and goes on when the mask is gone.
class BtnMaskMC final : public Container {
public:
    // Starts the timer, which has ticks left.
    BtnMaskMC(DisplayObject& button, const Ref<Timer>& timer, Task release);
    void uninstallEvent();

private:
    void freezeTimer();
    void showSeconds(const std::string& seconds);
    void turnTo(double degrees);
    double angleOfTicks() const;

    const Ref<Timer> timer_;
    const Rect size_;
    const Ref<Shape> cdMask_ = make<Shape>();
    const Ref<View> seconds_ = make<View>("Pk_Seconds");
    double currentAngle_ = 0;
    Listening ticks_, end_;
    TimerId steps_ = 0;
};

}
