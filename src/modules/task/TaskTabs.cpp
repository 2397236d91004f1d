#include "modules/task/TaskTabs.h"

#include "common/stores/TaskConfig.h"
#include "common/stores/missionTable.h"

#include <algorithm>

namespace task {

namespace {

// What a beginner has done but not claimed stays.
bool isListed(const MissionConfig& mission, int level, bool completed)
{
    if (mission.type == TaskTabs::rookie)
        return level < rookiesBelowLevel || completed;
    if (mission.type == TaskTabs::main)
        return !mission.forBeginners() || level < beginnersBelowLevel || completed;
    return mission.type <= TaskTabs::league;
}

TaskTabs::Type tabOf(const MissionConfig& mission, int level)
{
    return mission.type == TaskTabs::rookie && level >= rookiesBelowLevel ? TaskTabs::main : TaskTabs::Type(mission.type);
}

}

TaskTabs::TaskTabs(const MissionList& missions, int level, bool inLeague, Type previous)
{
    std::vector<Type> completed;
    for (const Ref<MissionData>& record : missions.missionList) {
        const Ref<MissionConfig> mission = TaskConfig::list[record->id];
        if (!mission || level < mission->minGrade())
            continue;
        claimable = claimable || record->isOk;
        if (!isListed(*mission, level, record->isOk))
            continue;
        const Type tab = tabOf(*mission, level);
        lists[tab].push(record);
        if (record->isOk && (inLeague || tab != league))
            completed.push_back(tab);
    }

    const Type first = lists[rookie].empty() ? main : rookie;
    tabs = {first, normal};
    if (inLeague)
        tabs.push_back(league);
    if (first == rookie) {
        for (const Ref<MissionData>& record : lists[main])
            if (!inLeague || record->isOk)
                lists[rookie].push(record);
        std::ranges::replace(completed, main, rookie);
    }
    for (const auto& [type, list] : lists)
        list.sort([](const auto& a, const auto& b) { return a->isOk && !b->isOk; });

    // The manager stays where he is, unless there is nothing to claim there and something elsewhere.
    if (!completed.empty())
        opening = std::ranges::count(completed, previous) > 0 ? previous : completed.front();
    else if (std::ranges::count(tabs, previous) > 0)
        opening = previous;
    else
        opening = lists[first].empty() ? normal : first;
}

}
