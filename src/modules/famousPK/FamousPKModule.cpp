#include "common/base/ModuleOf.h"
#include "modules/famousPK/FamousPKMediator.h"

// The famous challenge, over the challenge hall: warm-up games, rooms of five clubs, and the reward cards of the week.
ModuleMaker FamousPKModule = moduleOf<View, famousPK::FamousPKMediator>;
