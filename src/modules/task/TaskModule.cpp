#include "common/base/ModuleOf.h"
#include "modules/task/TaskMediator.h"

ModuleMaker TaskModule = moduleOf<View, task::TaskMediator>;
