#pragma once

#include "modules/vireoTeam/TrainPanel.h"

namespace vireoTeam {

std::vector<int> savedTeam(const GroupData& group);

// The training of the club's own three. It needs all of them in the club, and is not counted.
class MyVTTrainMC final : public TrainPanel {
public:
    explicit MyVTTrainMC(VireoTeamMediator& mediator);

private:
    void showState() override;
    bool mayBegin(int kind) override;
    void lackCoupons() const override;
};

}
