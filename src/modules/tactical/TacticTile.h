#pragma once

#include "common/base/View.h"
#include "common/stores/TacticsInfo.h"

namespace tactical {

// One tactic with its board and the badge of its grade, grey while it is not learned. The screen and the panel of a match
// each have art of their own for it.
class TacticTile final : public View {
public:
    TacticTile(std::string_view symbol, int type, const TacticsInfo::Tactic& tactic);
    void mark(bool inUse);

    const int type, id;
    const bool learned;
};

}
