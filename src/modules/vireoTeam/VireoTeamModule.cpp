#include "common/base/ModuleOf.h"
#include "modules/vireoTeam/VireoTeamMediator.h"

// The campaigns of the super teams, and the club's own three-player team.
ModuleMaker VireoTeamModule = moduleOf<View, vireoTeam::VireoTeamMediator>;
