#pragma once

#include "common/base/View.h"
#include "modules/pk/Team.h"

namespace pk {

// The own substitutes, three to a row. Who has no seat is not shown.
class BenchBar final : public View {
public:
    explicit BenchBar(const Team& team);
    void seat(int playerId); // gives him a figure on his seat, if he has one

private:
    const Team& team_;
};

}
