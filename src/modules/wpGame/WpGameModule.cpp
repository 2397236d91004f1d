#include "common/base/ModuleOf.h"
#include "modules/wpGame/WpGameBack.h"
#include "modules/wpGame/WpGameMediator.h"

// The hall of the knockout tournaments: sign up, wait for the start, look at the round that is being played.
ModuleMaker WpGameModule = moduleOf<wpGame::WpGameBack, wpGame::WpGameMediator>;
