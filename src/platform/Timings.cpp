/*
 * Measures time and memory through the system's clocks and /proc, and keeps a list of named waits.
 * waitBegins() notes both clocks, pictureShown() turns all open waits into durations, and
 * takeWaits() hands these out and empties the list. The waits are shared without a lock and use
 * the calling thread's processor time, so these calls belong on one thread.
 */
#include "platform/Timings.h"

#include <time.h>
#include <unistd.h>
#ifdef __GLIBC__
#include <malloc.h>
#endif

#include <algorithm>
#include <fstream>

namespace {

struct Waits {
    // The first wait is open from the outset with both clocks at 0.
    std::vector<timings::Wait> begun {{"start to the first picture", 0, 0}}, ended;
};

Waits& waits()
{
    static Waits waits;
    return waits;
}

double clockOf(clockid_t clock)
{
    timespec time {};
    clock_gettime(clock, &time);
    return static_cast<double>(time.tv_sec) * 1000 + static_cast<double>(time.tv_nsec) / 1e6;
}

// When the process began, which is before its first line ran.
double began()
{
    std::ifstream stat("/proc/self/stat");
    std::string line;
    std::getline(stat, line);
    // The program's name stands in parentheses and may itself hold blanks or parentheses, so
    // fields are counted from behind the last one. There field 3 begins; field 22 is the start in
    // clock ticks since boot.
    line.erase(0, line.rfind(')') + 2);
    std::size_t at = 0;
    for (int field = 3; field < 22 && at != std::string::npos; ++field)
        at = line.find(' ', at) + 1;
    const double ticks = at == std::string::npos || line.empty() ? 0 : std::strtod(line.c_str() + at, nullptr);
    // At 100 ticks a second, 500 ticks are 5000 ms. Without a readable value, the time of this
    // first call counts as the start.
    return ticks > 0 ? ticks * 1000 / static_cast<double>(sysconf(_SC_CLK_TCK)) : clockOf(CLOCK_BOOTTIME);
}

}

namespace timings {

double now()
{
    static const double start = began();
    return clockOf(CLOCK_BOOTTIME) - start;
}

double worked()
{
    return clockOf(CLOCK_THREAD_CPUTIME_ID);
}

void waitBegins(const std::string& what)
{
    // A wait that is already open keeps its earlier beginning.
    if (std::ranges::find(waits().begun, what, &Wait::what) == waits().begun.end())
        waits().begun.push_back({what, worked(), now()});
}

void pictureShown()
{
    std::vector<Wait>& ended = waits().ended;
    for (const Wait& begun : std::exchange(waits().begun, {})) {
        const Wait wait {begun.what, worked() - begun.worked, now() - begun.passed};
        const auto before = std::ranges::find(ended, wait.what, &Wait::what);
        if (before == ended.end())
            ended.push_back(wait);
        else if (wait.worked > before->worked)
            *before = wait;
    }
}

std::vector<Wait> takeWaits()
{
    return std::exchange(waits().ended, {});
}

double memory()
{
    std::ifstream statm("/proc/self/statm");
    double pages = 0, resident = 0;
    statm >> pages >> resident;
    // The second number is the resident size in pages: 256 pages of 4096 bytes are 1 MB.
    return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

double allocated()
{
#ifdef __GLIBC__
    const auto heap = mallinfo2();
    return static_cast<double>(heap.uordblks + heap.hblkhd) / (1 << 20);
#else
    return 0;
#endif
}

}
