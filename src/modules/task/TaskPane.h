#pragma once

#include "common/base/BaseMC.h"
#include "modules/task/TaskItem.h"
#include "modules/task/TaskTabs.h"

class TabPanel;
class TouchScrollPane;

namespace task {

class TaskMediator;

// The board of missions: tabs, cards in two columns, and the buttons for the chosen card.
class TaskPane final : public BaseMC {
public:
    explicit TaskPane(TaskMediator& mediator);

    void initData(const MissionList& missions);
    void showTab(TaskTabs::Type type);
    void beClose() override;

private:
    void addTabs();
    void flush(TaskTabs::Type type);
    void taskClick(TaskItem* row); // none: no card is chosen
    bool leadsThere(const TaskItem& row) const; // its card has a "go" button
    bool allLeadThere() const;
    void getMoney();

    TaskMediator& mediator_;
    TaskTabs tabs_;
    TaskTabs::Type curType = TaskTabs::rookie;
    TaskItem* curTask = nullptr;
    std::vector<Ref<TaskItem>> rows_;
    Ref<TabPanel> tab;
    const Ref<TouchScrollPane> list_;
    const Ref<Container> cards_;
    const Ref<Clip> highlight_;
};

}
