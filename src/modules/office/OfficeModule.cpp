#include "common/base/ModuleOf.h"
#include "modules/office/GirlMediator.h"
#include "modules/office/OfficeBack.h"
#include "modules/office/OfficeMediator.h"

// The club's own room, with its secretary.
ModuleMaker OfficeModule = moduleOf<office::OfficeBack, office::OfficeMediator, office::GirlMediator>;
