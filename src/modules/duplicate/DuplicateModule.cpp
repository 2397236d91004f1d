#include "common/base/ModuleOf.h"
#include "modules/duplicate/DuplicateMediator.h"

// The challenge hall: five gates, and the modules behind them lie over it.
ModuleMaker DuplicateModule = moduleOf<duplicate::DuplicateBack, duplicate::DuplicateMediator>;
