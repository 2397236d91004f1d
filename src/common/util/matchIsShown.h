#pragma once

#include "common/util/RunTime.h"

// The match screen is what the manager sees, whoever plays there.
inline bool matchIsShown()
{
    const Ref<Module> match = RunTime::getInstance().getMod("Pk");
    return match && match->stage();
}
