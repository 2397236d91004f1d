#include "common/base/ModuleOf.h"
#include "modules/ladderGame/LadderGameBack.h"
#include "modules/ladderGame/LadderGameMediator.h"

// Five tiers, climbed with a few games a day against clubs that the server chooses.
ModuleMaker LadderGameModule = moduleOf<ladderGame::LadderGameBack, ladderGame::LadderGameMediator>;
