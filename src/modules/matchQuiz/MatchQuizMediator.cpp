#include "modules/matchQuiz/MatchQuizMediator.h"

#include "common/Service.h"

namespace matchQuiz {

MatchQuizMediator::MatchQuizMediator(const Ref<MatchQuizIndexBack>& view)
    : Mediator("matchQuizMediator", view, "MatchQuiz")
    , back_(view)
    , needed_(make<Needed>(*this, [this] { beRemove(); }))
{
    hears(Service::MATCHQUIZINDEX, "matchQuizIndex", &MatchQuizMediator::respondToMatchQuizIndex);
    hears(Service::MATCHQUIZSTART, "startMatchQuiz", &MatchQuizMediator::respondToStartMatchQuiz);
}

void MatchQuizMediator::onRegister()
{
    back_->closesModule(this);
    back_->pick = [this](int id, int team) { ask(Service::MATCHQUIZSTART, {{"topTeamId", team}, {"id", id}}); };
    needed_->ask(Service::MATCHQUIZINDEX);
}

void MatchQuizMediator::respondToMatchQuizIndex(Ref<GuessMatchDataList> days)
{
    needed_->came(Service::MATCHQUIZINDEX);
    globalData = days;
    back_->showDay(globalData, true);
}

// The tick that he made goes again when the server has not taken it.
void MatchQuizMediator::respondToStartMatchQuiz(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || !globalData || !globalData->currGuessMatchData)
        return;
    if (!refused(*reply))
        countPick(asked);
    back_->showDay(globalData, true);
}

void MatchQuizMediator::countPick(const Echo& asked)
{
    const int team = asked["topTeamId"].integer();
    for (const Ref<GuessMatchData>& game : globalData->currGuessMatchData->guessMatchList) {
        if (game->id != asked["id"].integer() || game->myTopTeam == team) // a pick that went out twice counts once
            continue;
        game->myTopTeam = team;
        game->topHomeCount = game->topHomeCount + (team == game->homeId);
        game->topAwayCount = game->topAwayCount + (team == game->awayId);
    }
}

}
