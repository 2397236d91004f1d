#include "common/base/ModuleOf.h"
#include "modules/versusGame/VersusGameBack.h"
#include "modules/versusGame/VersusGameMediator.h"

// The arena: three of the club's players against three of the computer, game after game until one is lost.
ModuleMaker VersusGameModule = moduleOf<versusGame::VersusGameBack, versusGame::VersusGameMediator>;
