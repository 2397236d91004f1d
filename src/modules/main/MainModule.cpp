#include "common/base/ModuleOf.h"
#include "modules/main/DialogMediator.h"
#include "modules/main/MainBack.h"
#include "modules/main/MainMediator.h"
#include "modules/main/NavigationMediator.h"
#include "modules/main/TalentResetMediator.h"

// The centre of the game, from the load to the next login.
ModuleMaker MainModule
    = moduleOf<hub::MainBack, hub::NavigationMediator, hub::DialogMediator, hub::TalentResetMediator, hub::MainMediator>;
