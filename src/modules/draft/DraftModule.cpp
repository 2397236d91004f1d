#include "common/base/ModuleOf.h"
#include "modules/draft/DraftMediator.h"

// Ten clubs pick players in turn. The hall is a panel; in a room the module is the big one.
ModuleMaker DraftModule = moduleOf<View, draft::DraftMediator>;
