#include "common/base/ModuleOf.h"
#include "modules/rookie/RookieMediator.h"

ModuleMaker RookieModule = moduleOf<View, rookie::RookieMediator>;
