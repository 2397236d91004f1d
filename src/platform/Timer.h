#pragma once

#include "platform/Loop.h"
#include "platform/Signal.h"

// A repeating timer that others can look at and join: a cool-down that goes on while the screen that shows it is closed
// and built again.
class Timer final : public Counted {
public:
    explicit Timer(double delay, int repeatCount = 0)
        : repeatCount(repeatCount)
        , delay_(delay)
    {
    }
    ~Timer() override { stop(); }

    int repeatCount; // ticks until it completes; 0: no end
    int currentCount() const { return currentCount_; }
    bool running() const { return id_ != 0; }
    double delay() const { return delay_; }

    void start();
    void stop();
    void reset(); // stops it and counts from 0 again

    Signal<> onTick;
    Signal<> onComplete; // after the last tick's onTick

private:
    void tick();

    double delay_;
    int currentCount_ = 0;
    TimerId id_ = 0;
};
