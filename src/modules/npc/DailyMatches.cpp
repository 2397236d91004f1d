#include "modules/npc/DailyMatches.h"

#include "common/base/Words.h"
#include "common/util/say.h"

#include <algorithm>

namespace npc {

int DailyMatches::price() const
{
    return started <= 0 || usedUp() ? 0 : prices[std::size_t(started - 1)];
}

std::string DailyMatches::label() const
{
    constexpr int paid = totalPkNum - 1;
    return Words("Npc")(
        "todayGameNum", say::usedOf(std::clamp(started, 0, 1), 1), say::usedOf(std::clamp(started - 1, 0, paid), paid));
}

}
