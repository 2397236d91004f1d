#pragma once

#include "common/stores/LeagueConst.h"

#include <cmath>

// The fixed numbers of the league war.
struct WarConst {
    enum Side { attack = 1, defence };
    static constexpr int firstBuilding = LeagueConst::hotel,
                         lastBuilding = LeagueConst::scouts; // the main one is not fought over
    static constexpr int fullBlood = 2000;
    static constexpr int badge = 213, badgesAnArticle = 100;

    enum Damage { whole = 1, scarred, burning, ruined }; // what is seen of it
    static Damage damageOf(int blood, int full, bool fallen)
    {
        return fallen || blood <= 0 ? ruined : blood * 2 < full ? burning : blood < full ? scarred : whole;
    }

    // While any building of the league has fallen, each repair costs as much as that of a ruin.
    static int repairPrice(int blood, bool anyFallen)
    {
        const double lost = fullBlood - (anyFallen ? 0 : std::clamp(blood, 0, fullBlood));
        return int(std::floor((1 + lost / 80) * lost / 80 * 10));
    }
};
