#pragma once

#include "records/pk.h"

#include <map>

namespace pk {

// The newest box score of each club, by the club's id.
using BoxScores = std::map<double, Ref<PKPlayerScoreDataList>>;

}
