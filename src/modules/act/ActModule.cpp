#include "common/base/ModuleOf.h"
#include "modules/act/ActMediator.h"
#include "modules/act/CarnivalMediator.h"
#include "modules/act/ThankDayMediator.h"

ModuleMaker ActModule = moduleOf<View, act::ActMediator, act::ThankDayMediator, act::CarnivalMediator>;
