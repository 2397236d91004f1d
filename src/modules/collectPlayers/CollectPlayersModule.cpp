#include "common/base/BaseMC.h"
#include "common/base/ModuleOf.h"
#include "modules/collectPlayers/CollectPlayersMediator.h"

// The album of player cards, and their fusion.
ModuleMaker CollectPlayersModule = moduleOf<BaseMC, collectPlayers::CollectPlayersMediator>;
