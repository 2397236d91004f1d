#pragma once

#include "platform/Loop.h"

#include <functional>

// Counts so many seconds down, also those in which the device sleeps. It is a member of what shows them, and ends with it.
class SecondTicks {
public:
    SecondTicks() = default;
    SecondTicks(const SecondTicks&) = delete;
    ~SecondTicks() { stop(); }

    // In place of the running count. `show` gets the seconds that have passed: 0 at once, then each up to the last, but
    // for those that were slept through. Below one second nothing starts.
    void start(const Counted* owner, double seconds, std::function<void(int passed)> show, Task end = {});
    void stop();
    int left() const { return left_; } // 0 while none runs

private:
    TimerId timer_ = 0;
    int left_ = 0;
    double countedAt_ = 0;
};
