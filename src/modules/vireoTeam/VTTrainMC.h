#pragma once

#include "common/base/Renewed.h"
#include "modules/vireoTeam/TrainPanel.h"

namespace vireoTeam {

// The training that ends each big step of a super team's campaign. Its trainings are counted.
class VTTrainMC final : public TrainPanel {
public:
    using MoveOn = std::function<void(const Ref<GroupData>&)>;
    VTTrainMC(VireoTeamMediator& mediator, MoveOn moveOn);

    void began(int kind) override;

private:
    void showState() override;
    std::string priceOf(int kind) const override;
    bool mayBegin(int kind) override;
    void lackCoupons() const override;
    int getTrainNumByType(int kind) const;

    const MoveOn moveOn_;
    Renewed counts_ {Asker {"VireoTeam"}};
};

}
