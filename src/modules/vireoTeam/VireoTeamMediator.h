#pragma once

#include "common/base/BaseMC.h"
#include "common/base/LoginState.h"
#include "modules/vireoTeam/VireoTeamConstants.h"
#include "records/challenges.h"
#include "records/generic.h"
#include "records/roster.h"

namespace vireoTeam {

using VT = VireoTeamConstants;
class TrainPanel;

// Carries every request and reply of the module, which shows one screen at a time, and keeps the club's bonuses in step.
class VireoTeamMediator final : public Mediator {
public:
    explicit VireoTeamMediator(const Ref<View>& view);

    void startVireoTeam(int groupId);
    void startMatch(int groupId);
    void backToHall();

    // The server's last record of each group. The open panel counts in it until the next one comes.
    static inline std::map<int, Ref<GroupData>>& latest = perLogin<std::map<int, Ref<GroupData>>>();
    static Ref<TeamGroupData> entryOf(int groupId); // among the club's bonuses; none before the group was first opened
    std::string nameOf(int groupId) const { return w(VT::teamStudyArr.at(groupId).nm); }

private:
    void respondToShowVireoTeamIndex();
    void respondToShowMyVireoTeamIndex();
    void respondToVireoTeamStart(Ref<GroupData> group);
    void respondToVireoTeamMyStart(Ref<GroupData> group);
    void respondToGetVireoTeamAward(Ref<DefaultData> reply, const Echo& asked);
    void respondToVireoTeamStartTrain(Ref<DefaultData> reply, const Echo& asked);
    void respondToVireoTeamFinishTrain(Ref<DefaultData> reply, const Echo& asked);
    void respondToPoints(Ref<DefaultData> reply, const Echo& asked);
    void respondToVireoTeamSelectPlayer(Ref<DefaultData> reply, const Echo& asked);

    bool addTeamGroupData(const Ref<GroupData>& group) const; // false: the table has no such group
    void show(const Ref<BaseMC>& screen);
    Ref<TrainPanel> getTrainMC(int groupId) const;
    Ref<TrainPanel> panelThatGot(const DefaultData& reply, const Echo& asked) const;

    const Ref<View> back_;
    int entered_ = 0; // the group that he wants to see
};

}
