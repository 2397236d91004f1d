#include "common/base/ModuleOf.h"
#include "modules/pk/PkBack.h"
#include "modules/pk/PkMediator.h"

// A match that the server plays and streams, in the panel to the right of the main screen.
ModuleMaker PkModule = moduleOf<pk::PkBack, pk::PkMediator>;
