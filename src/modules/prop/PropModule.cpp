#include "common/base/ModuleOf.h"
#include "modules/prop/PropMediator.h"

ModuleMaker PropModule = moduleOf<prop::PropBack, prop::PropMediator>;
