#include "common/base/ModuleOf.h"
#include "modules/rankTop/RankTopMediator.h"

ModuleMaker RankTopModule = moduleOf<rankTop::RankTopBack, rankTop::RankTopMediator>;
