#include "common/base/waitBehind.h"

#include "common/base/EngineInter.h"
#include "common/base/Mediator.h"
#include "common/base/Module.h"
#include "common/util/RunTime.h"

void waitBehind(const Mediator& panel)
{
    const Ref<Module> place = RunTime::getInstance().getMod(EngineInter::curBigModule);
    const Ref<Module> waiting = RunTime::getInstance().getMod(panel.moduleName);
    if (!place || !waiting || !waiting->parent())
        return;
    if (EngineInter::curBigModule == "City") {
        waiting->parent()->add(waiting);
        return;
    }
    waiting->parent()->insert(waiting, 0);
    place->on(events::removed, &panel, [&panel] { later(0, &panel, [&panel] { waitBehind(panel); }); });
}
