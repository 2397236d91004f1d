#pragma once

#include "modules/vireoTeam/MyVTTrainMC.h"

class CheckBox_Btn;

namespace vireoTeam {

// The club's own three: who they are and whether they count, beside their training or the choice of others.
class MyVireoTeamIndex final : public BaseMC {
public:
    MyVireoTeamIndex(VireoTeamMediator& mediator, const Ref<GroupData>& group);

private:
    void addSwitch();
    void showHead(const std::vector<int>& ids, bool changeable);
    std::string getMyVireoTeamPlayers(const std::vector<int>& ids) const;
    void showTeam();
    void showChoice();
    Ref<View> rowOf(int playerId);
    void tick(int playerId, CheckBox_Btn& box);
    void okChangePlayers();

    VireoTeamMediator& mediator_;
    const Ref<GroupData> data;
    const std::vector<int> saved_;
    std::vector<int> myPIds; // while he chooses, in the order of his choice
    Ref<MyVTTrainMC> panel_;
};

}
