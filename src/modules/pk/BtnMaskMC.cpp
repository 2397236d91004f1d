#include "modules/pk/BtnMaskMC.h"

#include "common/util/StateUtil.h"
#include "display/Bitmap.h"
#include "platform/Text.h"

namespace pk {

BtnMaskMC::BtnMaskMC(DisplayObject& button, const Ref<Timer>& timer, Task release)
    : timer_(timer)
    , size_(button.extent())
{
    name = "BtnMask";
    deaf = childrenDeaf = true;
    const Ref<Pixels> look = snapshot(button, Screen::density());
    add(make<Bitmap>(look, Screen::density()))->filters({StateUtil::grayFilter});
    add(make<Bitmap>(look, Screen::density()))->mask(cdMask_);
    add(seconds_);
    turnTo(angleOfTicks());
    showSeconds(std::to_string(timer->repeatCount - timer->currentCount()));

    ticks_ = timer->onTick.add(this, [this] { freezeTimer(); });
    end_ = timer->onComplete.add(this, [this, release = std::move(release)] {
        uninstallEvent();
        release();
    });
    timer->start();
}

void BtnMaskMC::uninstallEvent()
{
    ticks_.remove();
    end_.remove();
    cancel(steps_);
}

double BtnMaskMC::angleOfTicks() const
{
    return 360.0 * timer_->currentCount() / timer_->repeatCount;
}

void BtnMaskMC::freezeTimer()
{
    constexpr int stepsASecond = 5;
    const int left = timer_->repeatCount - timer_->currentCount();
    showSeconds(text::twoDigits(left));
    turnTo(angleOfTicks());
    cancel(steps_);
    steps_ = every(1000 / stepsASecond, this, [this] { turnTo(currentAngle_ + 360.0 / timer_->repeatCount / stepsASecond); });
}

void BtnMaskMC::showSeconds(const std::string& seconds)
{
    seconds_->write("txt", seconds);
}

void BtnMaskMC::turnTo(double degrees)
{
    constexpr double threeOClock = 90;
    currentAngle_ = std::min(degrees, 360.0);
    cdMask_->clear();
    cdMask_->fan({size_.width / 2, size_.height / 2}, std::hypot(size_.width, size_.height) / 2, threeOClock,
        threeOClock + currentAngle_, 0xffffff);
}

}
