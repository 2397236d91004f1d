#include "common/base/ModuleOf.h"
#include "modules/newbie/NewbieMediator.h"

ModuleMaker NewbieModule = moduleOf<View, newbie::NewbieMediator>;
