#include "common/base/ModuleOf.h"
#include "modules/loader/LoaderMediator.h"

// Between the login and the game: fetches all that the client holds of the league and the club, then opens the game.
ModuleMaker LoaderModule = moduleOf<View, loader::LoaderMediator>;
