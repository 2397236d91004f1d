#include "common/base/ModuleOf.h"
#include "modules/extremePK/ExtremePKMediator.h"

// The weekly series of up to four matches in a row.
ModuleMaker ExtremePKModule = moduleOf<extremePK::ExtremePKBack, extremePK::ExtremePKMediator>;
