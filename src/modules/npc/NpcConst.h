#pragma once

#include "common/stores/ById.h"
#include "modules/npc/NpcConfig.h"

namespace npc {

// The teams that the computer plays, and the thirty teams of the league by name.
struct NpcConst {
    static inline ById<Ref<NpcConfig>> listTeam;
    static inline ById<std::string> kxlTeams; // 101 to 130

    // Once the language file is there.
    static void init(); // listTeam
    static void init2(); // kxlTeams
};

}
