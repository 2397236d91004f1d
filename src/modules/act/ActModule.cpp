#include "common/base/ModuleOf.h"
#include "modules/act/ActMediator.h"

ModuleMaker ActModule = moduleOf<View, act::ActMediator>;
