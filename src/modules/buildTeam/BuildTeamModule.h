#pragma once

#include "common/base/Module.h"

namespace buildTeam {

// How a manager without a club comes to one: its name, a star, the squad around him and a secretary.
class BuildTeamModule final : public Module {
public:
    BuildTeamModule() : Module("BuildTeam") {}
    Ref<StartupCommand> getStartupCommand() override;
};

}
