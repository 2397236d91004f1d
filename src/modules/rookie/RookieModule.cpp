#include "common/base/ModuleOf.h"

// The guide of new managers, on top of the main screen. It is not built yet.
ModuleMaker RookieModule = moduleOf<View>;
