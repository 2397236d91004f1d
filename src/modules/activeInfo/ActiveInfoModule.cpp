#include "common/base/ModuleOf.h"
#include "modules/activeInfo/ActiveInfoMediator.h"

ModuleMaker ActiveInfoModule = moduleOf<activeInfo::ActiveInfoBack, activeInfo::ActiveInfoMediator>;
