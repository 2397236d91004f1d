#pragma once

#include "common/base/View.h"
#include "records/matches.h"

namespace hub {

// How the matches between two teams of clubs went, pair by pair and in all, seen from the manager's side.
class CombinationPKReport final : public Container {
public:
    static constexpr const char* NAME = "CombinationPKReport";
    explicit CombinationPKReport(const PKCombinationScoreList& scores);

private:
    bool showPair(int row, const PKCombinationScore& pair, bool atHome); // true: won
    void showOutcome(int wins, int losses);

    const Ref<View> sheet_;
};

}
