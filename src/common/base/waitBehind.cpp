#include "common/base/waitBehind.h"

#include "common/base/EngineInter.h"
#include "common/base/Mediator.h"
#include "common/base/Module.h"
#include "common/util/RunTime.h"

namespace {

constexpr double afterThoseThatYield = 1; // so the panel that led him away comes back on top of them

// In front in the city, and behind any other room.
void takePlace(const Mediator& panel)
{
    const Ref<Module> waiting = RunTime::getInstance().getMod(panel.moduleName);
    if (!waiting || !waiting->parent())
        return;
    if (EngineInter::curBigModule == "City")
        waiting->parent()->add(waiting);
    else
        waiting->parent()->insert(waiting, 0);
}

void inNextRoom(const Mediator& panel, double milliseconds, const Task& then)
{
    if (const Ref<Module> room = RunTime::getInstance().getMod(EngineInter::curBigModule))
        room->on(events::removed, &panel, [=, &panel] { later(milliseconds, &panel, then); });
}

}

void waitBehind(const Mediator& panel)
{
    takePlace(panel);
    if (EngineInter::curBigModule != "City")
        inNextRoom(panel, afterThoseThatYield, [&panel] { waitBehind(panel); });
}

void yieldToRooms(const Mediator& panel, const Task& back)
{
    inNextRoom(panel, 0, [&panel, back] {
        takePlace(panel);
        if (EngineInter::curBigModule == "City")
            back();
        yieldToRooms(panel, back);
    });
}
