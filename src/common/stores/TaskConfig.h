#pragma once

#include "common/base/LoginState.h"
#include "common/stores/ById.h"
#include "common/stores/MissionConfig.h"
#include "records/missions.h"

// Every mission that the server may report, and the club's own as it reported them last.
struct TaskConfig {
    static inline ById<Ref<MissionConfig>> list;
    static inline Ref<MissionList>& myTask = perLogin<Ref<MissionList>>(); // none: to be asked for

    static void init(); // once the language file is there
};
