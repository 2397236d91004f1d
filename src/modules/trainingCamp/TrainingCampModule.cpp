#include "common/base/ModuleOf.h"
#include "modules/trainingCamp/TrainingCampBack.h"
#include "modules/trainingCamp/TrainingCampMediator.h"

// One of the club's players duels a boss of the real league, for experience and his card.
ModuleMaker TrainingCampModule = moduleOf<trainingCamp::TrainingCampBack, trainingCamp::TrainingCampMediator>;
