#include "display/Art.h"
#include "modules/main/MainBack.h"
#include "modules/main/MainMediator.h"
#include "modules/main/MainModule.h"

namespace hub {

namespace {

struct MainStartupCommand final : StartupCommand {
    void execute(Ref<Component> module) override
    {
        art::load("main");
        module->facade()->registerProxy(make<Proxy>("mainProxy"));
        module->facade()->registerMediator(make<MainMediator>(module->add(make<MainBack>())));
    }
};

}

Ref<StartupCommand> MainModule::getStartupCommand()
{
    return make<MainStartupCommand>();
}

}
