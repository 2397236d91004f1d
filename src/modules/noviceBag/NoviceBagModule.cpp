#include "common/base/ModuleOf.h"
#include "modules/noviceBag/NoviceBagMediator.h"

ModuleMaker NoviceBagModule = moduleOf<noviceBag::NoviceBagBack, noviceBag::NoviceBagMediator>;
