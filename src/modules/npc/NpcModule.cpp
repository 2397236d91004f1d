#include "common/base/ModuleOf.h"
#include "modules/npc/NpcBack.h"
#include "modules/npc/NpcMediator.h"

// The manager's career against computer teams: ladder, season, post-season, world tour and all-star tour.
ModuleMaker NpcModule = moduleOf<npc::NpcBack, npc::NpcMediator>;
