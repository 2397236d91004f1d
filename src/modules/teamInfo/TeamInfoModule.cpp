#include "common/base/ModuleOf.h"
#include "modules/teamInfo/TeamInfoBack.h"
#include "modules/teamInfo/TeamInfoMediator.h"

// The profile of any club, a manager's or the computer's.
ModuleMaker TeamInfoModule = moduleOf<teamInfo::TeamInfoBack, teamInfo::TeamInfoMediator>;
