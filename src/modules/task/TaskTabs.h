#pragma once

#include "records/missions.h"

#include <map>
#include <vector>

namespace task {

// Which missions a club sees on which tab, and which tab opens.
struct TaskTabs {
    enum Type { rookie = 1, main, normal, league };

    TaskTabs() = default;
    TaskTabs(const MissionList& missions, int level, bool inLeague, Type previous);

    std::map<Type, List<Ref<MissionData>>> lists; // the completed ones first
    std::vector<Type> tabs;
    Type opening = rookie;
    bool claimable = false; // also by a mission that stands on no tab

    static int indexOf(Type type) { return type == rookie ? 0 : type - main; } // of the marked tab
};

}
