#include "common/base/ModuleOf.h"
#include "modules/famous/FamousBack.h"
#include "modules/famous/FamousMediator.h"

// The hall of fame.
ModuleMaker FamousModule = moduleOf<famous::FamousBack, famous::FamousMediator>;
