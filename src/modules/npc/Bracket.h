#pragma once

#include "records/npc.h"

#include <optional>

namespace npc {

// The post-season's fifteen best-of-seven series, and how the club fares in them. Orders 1 to 8 are the first round, 9 to 12
// the second, 13 and 14 the conference finals.
class Bracket {
public:
    static constexpr int final = 15;
    Bracket(List<Ref<PKLeagueVsInfo>> vsList, int ownTeam);

    struct Side {
        int team, wins;
    };
    struct Series {
        Side home, away;
        int winner() const; // 0: it still runs
    };
    std::optional<Series> getPkListByOrder(int order) const;
    int champion() const; // 0: none yet

    enum Outcome { stillIn, out, won };
    Outcome outcome() const;
    int placing() const; // of a club that is out: 8, 4, 2, or 1 when it lost the final; else 0

private:
    const List<Ref<PKLeagueVsInfo>> vsList_;
    const int ownTeam_;
};

}
