#pragma once

#include "common/base/BaseMC.h"

namespace teamWill {

// The list of the spirits, and the poster of one with what it gives and who carries it.
class TeamWillBack final : public BaseMC {
public:
    TeamWillBack();

private:
    void addRow(int index);
    void show(int index);
    void loadTeamWillPic(int teamId);
    std::string textOf(int index) const;

    const Ref<Container> rows_ = make<Container>();
    int chosen_ = -1;
};

}
