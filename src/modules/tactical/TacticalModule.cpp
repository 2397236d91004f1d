#include "common/base/ModuleOf.h"
#include "modules/tactical/TacticalBack.h"
#include "modules/tactical/TacticalMediator.h"

// The club's tactics and coaches: a window of its own, or a panel over the running match.
ModuleMaker TacticalModule = moduleOf<tactical::TacticalBack, tactical::TacticalMediator>;
