#include "common/base/ModuleOf.h"
#include "modules/buildTeam/BuildTeamMediator.h"

// How a manager without a club comes to one: its name, a star, the squad around him and a secretary.
ModuleMaker BuildTeamModule = moduleOf<View, buildTeam::BuildTeamMediator>;
