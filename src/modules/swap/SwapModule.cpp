#include "common/base/ModuleOf.h"
#include "modules/swap/SwapMediator.h"

ModuleMaker SwapModule = moduleOf<View, swapping::SwapMediator>;
