#pragma once

#include "modules/vireoTeam/VTTrainMC.h"

namespace vireoTeam {

// One combination's campaign: its poster, the stage at which it stands, and what that leads to. Its cross leads to the hall.
class StartVireoTeam final : public BaseMC {
public:
    StartVireoTeam(VireoTeamMediator& mediator, const Ref<GroupData>& group);

    void beClose() override { mediator_.backToHall(); }

private:
    void showContent();
    void showMatchStage();
    void showRoad(View& card) const;
    void showTrainingStage();
    void beginPk();
    void goOnTo(int step);

    const std::vector<int>& opponents() const { return VT::teamStudyArr.at(groupId_).opponents(stage_.bigStep); }
    int opponent() const { return opponents()[std::size_t(stage_.number - 1)]; }
    void tellStage(View& card) const;

    VireoTeamMediator& mediator_;
    const int groupId_;
    Ref<GroupData> data;
    VT::Stage stage_;
};

}
