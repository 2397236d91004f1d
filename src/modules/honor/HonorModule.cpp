#include "common/base/BaseMC.h"
#include "common/base/ModuleOf.h"
#include "modules/honor/HonorMediator.h"

// A club's achievements, and the statistics of the own one.
ModuleMaker HonorModule = moduleOf<BaseMC, honor::HonorMediator>;
