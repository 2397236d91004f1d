#include "display/Art.h"
#include "modules/buildTeam/BuildTeamBack.h"
#include "modules/buildTeam/BuildTeamMediator.h"
#include "modules/buildTeam/BuildTeamModule.h"

namespace buildTeam {

namespace {

struct BuildTeamStartupCommand final : StartupCommand {
    void execute(Ref<Component> module) override
    {
        art::load("buildTeam");
        module->facade()->registerProxy(make<Proxy>("buildTeamProxy"));
        module->facade()->registerMediator(make<BuildTeamMediator>(module->add(make<BuildTeamBack>())));
    }
};

}

Ref<StartupCommand> BuildTeamModule::getStartupCommand()
{
    return make<BuildTeamStartupCommand>();
}

}
