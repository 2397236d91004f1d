#include "common/base/ModuleOf.h"
#include "modules/gameData/GameDataMediator.h"

// The games and figures of the real league, and those of the club's own players. The module outlives its panes: its back
// view is empty, and takes no touch.
ModuleMaker GameDataModule = moduleOf<View, gameData::GameDataMediator>;
