#include "common/base/ModuleOf.h"
#include "modules/prop/BarsMediator.h"
#include "modules/prop/PropMediator.h"
#include "modules/prop/UseMediator.h"

ModuleMaker PropModule = moduleOf<prop::PropBack, prop::PropMediator, prop::BarsMediator, prop::UseMediator>;
