#include "common/base/ModuleOf.h"
#include "modules/freeBuy/FreeBuyMediator.h"

ModuleMaker FreeBuyModule = moduleOf<View, freeBuy::FreeBuyMediator>;
