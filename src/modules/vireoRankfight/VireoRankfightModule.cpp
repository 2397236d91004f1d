#include "common/base/ModuleOf.h"
#include "modules/vireoRankfight/VireoRankfightBack.h"
#include "modules/vireoRankfight/VireoRankfightMediator.h"

// The standing ranking in which a club challenges those above it. The hub opens it with its data, on "rqsRfData".
ModuleMaker VireoRankfightModule = moduleOf<vireoRankfight::VireoRankfightBack, vireoRankfight::VireoRankfightMediator>;
