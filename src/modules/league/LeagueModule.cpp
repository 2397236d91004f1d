#include "common/base/ModuleOf.h"
#include "modules/league/LeagueInfoMediator.h"
#include "modules/league/LeagueMediator.h"

// The leagues of clubs: the list for a club without one, and the tabs of its own for a member.
ModuleMaker LeagueModule = moduleOf<league::LeagueBack, league::LeagueInfoMediator, league::LeagueMediator>;
