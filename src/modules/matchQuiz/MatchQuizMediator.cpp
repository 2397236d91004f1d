#include "modules/matchQuiz/MatchQuizMediator.h"

#include "common/Service.h"

namespace matchQuiz {

MatchQuizMediator::MatchQuizMediator(const Ref<MatchQuizIndexBack>& view)
    : Mediator("matchQuizMediator", view, "MatchQuiz")
    , back_(view)
{
    hears(Service::MATCHQUIZINDEX, "matchQuizIndex", &MatchQuizMediator::respondToMatchQuizIndex);
    hears(Service::MATCHQUIZSTART, "startMatchQuiz", &MatchQuizMediator::respondToStartMatchQuiz);
}

void MatchQuizMediator::onRegister()
{
    back_->closesModule(this);
    back_->pick = [this](int id, int team) { ask(Service::MATCHQUIZSTART, {{"topTeamId", team}, {"id", id}}); };
    ask(Service::MATCHQUIZINDEX);
}

void MatchQuizMediator::respondToMatchQuizIndex(Ref<GuessMatchDataList> days)
{
    globalData = days;
    back_->showDay(globalData, true);
}

void MatchQuizMediator::respondToStartMatchQuiz(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply) || !globalData || !globalData->currGuessMatchData)
        return;
    const int team = asked["topTeamId"].integer();
    for (const Ref<GuessMatchData>& game : globalData->currGuessMatchData->guessMatchList) {
        if (game->id != asked["id"].integer() || game->myTopTeam == team) // a pick that went out twice counts once
            continue;
        game->myTopTeam = team;
        game->topHomeCount = game->topHomeCount + (team == game->homeId);
        game->topAwayCount = game->topAwayCount + (team == game->awayId);
    }
    back_->showDay(globalData, true);
}

}
