#include "common/base/ModuleOf.h"
#include "modules/city/CityBack.h"
#include "modules/city/CityMediator.h"

ModuleMaker CityModule = moduleOf<city::CityBack, city::CityMediator>;
