#include "common/base/ModuleOf.h"
#include "modules/chat/ChatBack.h"
#include "modules/chat/ChatMediator.h"

// The left panel, there for as long as the club is logged in.
ModuleMaker ChatModule = moduleOf<chat::ChatBack, chat::ChatMediator>;
