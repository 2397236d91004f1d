/*
 * Sends a request through the facade of the module, which is looked up by name at each call;
 * without one the request and `then` are dropped.
 */
#include "common/base/Asker.h"

#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/util/RunTime.h"

void Asker::operator()(RequestType type, Value params, Overlay overlay, Answer then) const
{
    if (const Ref<Module> open = RunTime::getInstance().getMod(module))
        EngineInter::send(open->facade(), std::move(params), type, std::move(then), overlay == Overlay::shown);
}

void Asker::operator()(RequestType type, Value params, Answer then) const
{
    (*this)(type, std::move(params), Overlay::shown, std::move(then));
}
