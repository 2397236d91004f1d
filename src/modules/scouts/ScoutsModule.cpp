#include "common/base/ModuleOf.h"
#include "modules/scouts/ScoutsBack.h"
#include "modules/scouts/ScoutsMediator.h"

// The players whom the club's scout, or a friend's, has found.
ModuleMaker ScoutsModule = moduleOf<scouts::ScoutsBack, scouts::ScoutsMediator>;
