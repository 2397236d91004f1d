#pragma once

#include "common/Service.h"
#include "common/base/EngineInter.h"

namespace league {

enum class Overlay { none, shown };

// A request of any of the league's screens; its mediators hear the answer.
inline void askServer(int service, Value params = Value::emptyTable(), Overlay overlay = Overlay::shown)
{
    EngineInter::sendAs("League", std::move(params), service, overlay == Overlay::shown);
}

}
