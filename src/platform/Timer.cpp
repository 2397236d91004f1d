/*
 * Counts the calls of a repeating loop timer; once the count has reached repeatCount, start() does
 * nothing.
 */
#include "platform/Timer.h"

void Timer::start()
{
    if (running() || (repeatCount > 0 && currentCount_ >= repeatCount))
        return;
    id_ = every(delay_, this, [this] { tick(); });
}

void Timer::stop()
{
    cancel(id_);
    id_ = 0;
}

void Timer::reset()
{
    stop();
    currentCount_ = 0;
}

void Timer::tick()
{
    ++currentCount_;
    const bool last = repeatCount > 0 && currentCount_ >= repeatCount;
    // Stopped before the listeners are called, so one of them can reset and start it again.
    if (last)
        stop();
    onTick();
    if (last)
        onComplete();
}
