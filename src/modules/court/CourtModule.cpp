#include "common/base/ModuleOf.h"
#include "modules/court/BenchMediator.h"
#include "modules/court/CourtMediator.h"

ModuleMaker CourtModule = moduleOf<court::CourtBack, court::CourtMediator, court::BenchMediator>;
