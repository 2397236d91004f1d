#include "common/base/ModuleOf.h"
#include "modules/myTeamPlayer/MyTeamPlayerMediator.h"

ModuleMaker MyTeamPlayerModule = moduleOf<myTeamPlayer::MyTeamPlayerBack, myTeamPlayer::MyTeamPlayerMediator>;
