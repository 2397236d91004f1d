#include "common/base/ModuleOf.h"
#include "modules/luck/LuckMediator.h"

ModuleMaker LuckModule = moduleOf<luck::LuckBack, luck::LuckMediator>;
