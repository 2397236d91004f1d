/*
 * Reads the time since boot, sleep included, or the hand-driven Clock plus the sleep added so far.
 */
#include "platform/Uptime.h"

#include "platform/Loop.h"

#include <time.h>

#include <algorithm>
#include <cmath>

namespace {

double slept = 0;

}

double Uptime::now()
{
    if (Clock::byHand())
        return Clock::now() + slept;
    timespec time {};
    ::clock_gettime(CLOCK_BOOTTIME, &time);
    return static_cast<double>(time.tv_sec) * 1000 + static_cast<double>(time.tv_nsec) / 1e6;
}

void Uptime::sleep(double milliseconds)
{
    slept += milliseconds;
}

int Uptime::secondsSince(double& moment)
{
    constexpr double inexact = 1; // millisecond
    // The remainder stays for the next call: 2600 ms give 2 and leave 600. A moment in the future
    // gives 0, and the upper bound fits an int.
    const double passed = std::clamp(std::floor((now() - moment + inexact) / 1000), 0.0, 2e9);
    moment += passed * 1000;
    return static_cast<int>(passed);
}
