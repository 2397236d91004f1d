#pragma once

#include "common/stores/RookieConst.h"

class PracticeServer;

// Where a club stands today, for every screen that names its place.
namespace practice::ranks {

inline constexpr int rankFightLevel = RookieConst::rFightMd;

int amongClubs(PracticeServer& server, int clubId); // answers/rankings.cpp
int inRankFight(PracticeServer& server, int clubId); // answers/rankFight.cpp; behind the last for one that has not come yet

}
