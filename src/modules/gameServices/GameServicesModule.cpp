#include "common/base/ModuleOf.h"
#include "modules/gameServices/GameServicesBack.h"

ModuleMaker GameServicesModule = moduleOf<gameServices::GameServicesBack>;
