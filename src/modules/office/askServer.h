#pragma once

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/util/RunTime.h"

namespace office {

// A pane's request, whose reply the office hears. It goes out also when the office has been left.
inline void askServer(Value params, int service)
{
    const Ref<Module> office = RunTime::getInstance().getMod("Office");
    EngineInter::send(office ? office->facade() : Global::facade, std::move(params), service);
}

}
