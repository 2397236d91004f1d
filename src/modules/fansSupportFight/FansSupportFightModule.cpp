#include "common/base/ModuleOf.h"
#include "modules/fansSupportFight/FansSupportFightMediator.h"

ModuleMaker FansSupportFightModule = moduleOf<fans::FansSupportFightBack, fans::FansSupportFightMediator>;
