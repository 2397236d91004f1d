#pragma once

#include "modules/activeInfo/ActiveQuickRow.h"

#include <algorithm>

namespace activeInfo {

// A task with the points that it gives, and how far the club is with it.
class ActiveTaskRow final : public ActiveQuickRow {
public:
    ActiveTaskRow(const Todo& todo, const ActivityInfoData& task, Task go)
        : ActiveQuickRow(todo, std::move(go), "Active_ActiveTaskRow")
    {
        name = "ActiveTask_" + std::to_string(todo.id);
        write("liveNumTxt", "+" + std::to_string(task.liveNum));
        const std::string progress = std::to_string(task.currentNum) + "/" + std::to_string(task.maxNum);
        writeHtml("valueTxt", task.currentNum >= task.maxNum ? ObjUtil::swapColor(progress, "#00ff00") : progress);
        const Rect bar = part("bar")->extent();
        part("bar")->clipRect(Rect {0, 0, bar.width * std::clamp(double(task.currentNum) / task.maxNum, 0.0, 1.0), bar.height});
        on(events::rollOver, [this, label = todo.label] { writeHtml("txt", "<u>" + label + "</u>"); });
        on(events::rollOut, [this, label = todo.label] { writeHtml("txt", label); });
    }
};

}
