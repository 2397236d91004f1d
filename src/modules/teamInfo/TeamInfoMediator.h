#pragma once

#include "common/base/Mediator.h"
#include "common/base/Needed.h"
#include "modules/teamInfo/ProfileRules.h"

namespace teamInfo {

class TeamInfoBack;

// Asks for the club, and hands whatever the manager wants of it to the module that does so.
class TeamInfoMediator final : public Mediator {
public:
    explicit TeamInfoMediator(const Ref<TeamInfoBack>& view);
    void onRegister() override;

    void act(Action action);
    void showRing();
    void more(int playerId);

private:
    void respondToShowTeamInfo(double teamId);
    void respondToFlushTeamInfo();
    void respondToViewTeam(Ref<TeamPlayerList> club, const Echo& asked);

    const Ref<TeamInfoBack> back_;
    const Ref<Needed> needed_;
    double askedFor_ = 0; // the club that was asked for last
    Ref<TeamPlayerList> club_; // none until the first answer
};

}
