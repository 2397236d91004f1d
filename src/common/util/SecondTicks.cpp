#include "common/util/SecondTicks.h"

#include "platform/Uptime.h"

#include <algorithm>
#include <limits>
#include <utility>

void SecondTicks::start(const Counted* owner, double seconds, std::function<void(int)> show, Task end)
{
    stop();
    if (seconds < 1)
        return;
    const int all = left_ = int(std::min<double>(seconds, std::numeric_limits<int>::max()));
    countedAt_ = Uptime::now();
    show(0);
    timer_ = every(1000, owner, [this, all, show, end] {
        left_ -= std::min(left_, Uptime::secondsSince(countedAt_));
        show(all - left_);
        if (left_ > 0)
            return;
        const Task last = end;
        stop();
        if (last)
            last();
    });
}

void SecondTicks::stop()
{
    left_ = 0;
    cancel(std::exchange(timer_, 0));
}
