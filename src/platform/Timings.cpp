#include "platform/Timings.h"

#include <time.h>
#include <unistd.h>
#ifdef __GLIBC__
#include <malloc.h>
#endif

#include <algorithm>
#include <fstream>

namespace {

std::vector<std::pair<std::string, double>>& noted()
{
    static std::vector<std::pair<std::string, double>> noted;
    return noted;
}

double clockOf(clockid_t clock)
{
    timespec time{};
    clock_gettime(clock, &time);
    return static_cast<double>(time.tv_sec) * 1000 + static_cast<double>(time.tv_nsec) / 1e6;
}

// When the process began, which is before its first line ran.
double began()
{
    std::ifstream stat("/proc/self/stat");
    std::string line;
    std::getline(stat, line);
    line.erase(0, line.rfind(')') + 2);
    std::size_t at = 0;
    for (int field = 3; field < 22 && at != std::string::npos; ++field)
        at = line.find(' ', at) + 1;
    const double ticks = at == std::string::npos || line.empty() ? 0 : std::strtod(line.c_str() + at, nullptr);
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

void note(const std::string& what, double milliseconds)
{
    for (auto& [name, slowest] : noted())
        if (name == what) {
            slowest = std::max(slowest, milliseconds);
            return;
        }
    noted().emplace_back(what, milliseconds);
}

const std::vector<std::pair<std::string, double>>& all()
{
    return noted();
}

double memory()
{
    std::ifstream statm("/proc/self/statm");
    double pages = 0, resident = 0;
    statm >> pages >> resident;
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
