#include "display/Art.h"
#include "modules/loader/LoaderBack.h"
#include "modules/loader/LoaderMediator.h"
#include "modules/loader/LoaderModule.h"

namespace loader {

namespace {

struct LoaderStartupCommand final : StartupCommand {
    void execute(Ref<Component> module) override
    {
        art::load("loader");
        module->facade()->registerProxy(make<Proxy>("loaderProxy"));
        module->facade()->registerMediator(make<LoaderMediator>(module->add(make<LoaderBack>())));
    }
};

}

Ref<StartupCommand> LoaderModule::getStartupCommand()
{
    return make<LoaderStartupCommand>();
}

}
