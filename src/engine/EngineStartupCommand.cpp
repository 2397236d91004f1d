#include "engine/EngineStartupCommand.h"

#include "engine/EngineMediator.h"
#include "engine/EngineProxy.h"
#include "engine/SoundMediator.h"
#include "engine/link/SocketProxy.h"

void EngineStartupCommand::execute(Ref<Component> application)
{
    SocketProxy::reset();
    application->facade()->registerProxy(SocketProxy::getInstance());
    application->facade()->registerProxy(make<EngineProxy>());
    application->facade()->registerMediator(make<SoundMediator>());
    application->facade()->registerMediator(make<EngineMediator>(application));
}
