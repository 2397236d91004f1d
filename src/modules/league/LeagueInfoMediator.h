#pragma once

#include "common/base/Mediator.h"
#include "modules/league/LeagueBack.h"

namespace league {

// The league of a member: the window's title is the list of its tabs.
class LeagueInfoMediator final : public Mediator {
public:
    explicit LeagueInfoMediator(Ref<LeagueBack> view);
    void onRegister() override;

private:
    void respondToShowLeagueInfo();

    const Ref<LeagueBack> back_;
};

}
