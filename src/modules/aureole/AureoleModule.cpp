#include "common/base/ModuleOf.h"
#include "modules/aureole/AureoleBack.h"
#include "modules/aureole/AureoleMediator.h"

// The aura rings: exploring for them, wearing and merging them.
ModuleMaker AureoleModule = moduleOf<aureole::AureoleBack, aureole::AureoleMediator>;
