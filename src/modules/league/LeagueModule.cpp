#include "common/base/ModuleOf.h"
#include "modules/league/LeagueInfoMediator.h"
#include "modules/league/LeagueMediator.h"
#include "modules/league/ServiceMediator.h"
#include "modules/league/WarMediator.h"

// The leagues of clubs: the list for a club without one, and the tabs of its own for a member.
ModuleMaker LeagueModule = moduleOf<league::LeagueBack, league::LeagueInfoMediator, league::LeagueMediator,
    league::ServiceMediator, league::WarMediator>;
