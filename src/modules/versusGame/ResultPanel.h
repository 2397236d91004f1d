#pragma once

#include "common/base/View.h"
#include "records/arena.h"

namespace versusGame {

// The end of a game: what it won, or that it is lost. A game without an award counts as lost here, whatever its scores.
class ResultPanel final : public View {
public:
    ResultPanel(const PKThreeResistData& game, Task close);

private:
    void showAward(const std::string& key, const std::string& value);
};

}
