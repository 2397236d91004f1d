#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "modules/activeInfo/todos.h"

namespace activeInfo {

class ActiveInfoMediator;

// The activity hub's two pages: what is on today, and the tasks that earn activity points.
class ActiveInfoBack final : public BaseMC {
public:
    ActiveInfoBack();
    void initMedia(ActiveInfoMediator& mediator);
    void initData(const ActivityData& points);

private:
    void showTodayTodo();
    void showActiveTask();
    void showTasks(const ActivityData& points);
    void showEvents();
    Ref<View> createActRow(const std::string& event, const std::string& picture, Place place);

    ActiveInfoMediator* mediator_ = nullptr;
    const Ref<View> taskPage_, todoPage_;
    const Ref<TouchScrollPane> tasks_, icons_;
};

}
