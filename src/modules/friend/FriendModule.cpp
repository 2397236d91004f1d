#include "common/base/ModuleOf.h"
#include "modules/friend/FriendMediator.h"

// Friends and private messages. It lies on the chat panel, for as long as the club is logged in.
ModuleMaker FriendModule = moduleOf<friends::FriendBack, friends::FriendMediator>;
