#include "modules/league/LeagueInfoMediator.h"

#include "common/kit/CommonUIGet.h"

namespace league {

LeagueInfoMediator::LeagueInfoMediator(Ref<LeagueBack> view)
    : Mediator("leagueInfoMediator", view, "League")
    , back_(view)
{
    on("showLeagueInfo", &LeagueInfoMediator::respondToShowLeagueInfo);
}

void LeagueInfoMediator::onRegister()
{
    back_->closesModule(this);
}

void LeagueInfoMediator::respondToShowLeagueInfo()
{
    CommonUIGet::setCommTitle(back_->bg, List<Value> {w("leagueInfo"), w("leagueService"), w("leaguePk")},
        {{}, [this] { sendNotification("showService"); }, [this] { sendNotification("showLeaguePk"); }});
}

}
