#include "common/base/ModuleOf.h"
#include "modules/matchQuiz/MatchQuizMediator.h"

// Guessing who wins the league's games of the day.
ModuleMaker MatchQuizModule = moduleOf<matchQuiz::MatchQuizIndexBack, matchQuiz::MatchQuizMediator>;
