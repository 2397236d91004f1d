#pragma once

#include "common/base/View.h"
#include "records/matches.h"

#include <array>

namespace pk {

// The scores of the two other games of a combination match. The clubs of the own end stand first.
class CombinationScoreListMC final : public View {
public:
    CombinationScoreListMC();
    void show(const List<Ref<PKCombinationScore>>& games, double ownId);

private:
    std::array<Ref<PKCombinationScore>, 2> rows_;
};

}
