#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/SidewaysTable.h"

#include <array>

// The box score of a match that is over, a club's or the real league's: the two sides with their periods and totals, and
// the lines of the side whose logo was tapped.
class BoxScorePane : public BaseMC {
public:
    struct Side {
        std::string name, logo;
        std::optional<int> total;
        std::array<std::optional<int>, 5> periods; // the last is all overtime
    };

protected:
    // The columns for the shots, the other figures and the points follow the leading ones, of which "pn" holds the names.
    BoxScorePane(const std::string& title, std::vector<SidewaysTable::Column> leading);

    void show(const Side& left, const Side& right); // with the lines of the left one
    virtual void addLines(bool left) = 0;

    Ref<SidewaysTable> table;

private:
    void showSide(bool left, const Side& side, bool wins);
    void choose(bool left);
};
