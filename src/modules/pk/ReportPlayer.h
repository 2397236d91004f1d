#pragma once

#include "common/base/View.h"
#include "records/pk.h"

namespace pk {

// The card of a player who led the match in something.
class ReportPlayer final : public View {
public:
    enum Kind { mvp, points, rebounds, assists };
    ReportPlayer(Kind kind, const PKPlayerScoreData& line, bool firstSide);
};

}
