#include "modules/npc/DailyMatches.h"

#include "common/base/Words.h"

#include <algorithm>

namespace npc {

namespace {

std::string usedOf(int used, int all)
{
    return std::string("<font color='") + (used == all ? "#ff0000" : "#00ff00") + "'>" + std::to_string(used) + "/"
        + std::to_string(all) + "</font>";
}

}

int DailyMatches::price() const
{
    return started <= 0 || usedUp() ? 0 : prices[std::size_t(started - 1)];
}

std::string DailyMatches::label() const
{
    constexpr int paid = totalPkNum - 1;
    return Words("Npc")("todayGameNum", usedOf(std::clamp(started, 0, 1), 1), usedOf(std::clamp(started - 1, 0, paid), paid));
}

}
