#include "common/base/ModuleOf.h"
#include "modules/talent/TalentMediator.h"
#include "modules/talent/TalentPane.h"

// The club's three trees of talents.
ModuleMaker TalentModule = moduleOf<talent::TalentPane, talent::TalentMediator>;
