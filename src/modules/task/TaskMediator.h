#pragma once

#include "common/base/Mediator.h"
#include "common/base/Needed.h"
#include "modules/task/TaskPane.h"
#include "records/generic.h"

#include <optional>

namespace task {

// Fetches the club's missions, claims their rewards, and leads to where they are done.
class TaskMediator final : public Mediator {
public:
    explicit TaskMediator(const Ref<View>& view);
    void onRegister() override;

    void getMoney(const MissionData& record);
    void finishTask(const MissionData& record); // with the card
    void addQuickEvent(int moduleId);

private:
    void listtask();
    void fetchAgain(bool showLoading);
    void respondToTaskList(Ref<MissionList> missions);
    void respondToTaskChange();
    void respondToLeagueChange();
    void respondToShowTaskForActiveNormal();
    void respondToShowTaskForActiveLeague();
    void showTaskPane(bool refill);

    void complete(const MissionData& record, Value asked);
    std::string rewardsOf(const MissionData& record) const;
    void respondToTaskComplete(Ref<DefaultData> reply, const Echo& asked);

    const Ref<View> taskBack;
    const Ref<Needed> firstList_; // without it there is no board
    Ref<TaskPane> taskPane;
    std::optional<TaskTabs::Type> taskShowId; // the tab that the activity hub asked for
    std::map<int, std::string> promised_; // by mission: worded when asked for, as the reward itself may raise the level
};

}
