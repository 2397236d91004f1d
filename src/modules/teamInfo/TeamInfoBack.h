#pragma once

#include "common/base/ListMC.h"
#include "records/roster.h"

namespace teamInfo {

class TeamInfoMediator;

// A club on one page: who it is, how strong and how rich, its players on their bench, and what the manager can do about it.
class TeamInfoBack final : public ListMC {
public:
    TeamInfoBack();
    void init(TeamInfoMediator& mediator);
    void initData(const Ref<TeamPlayerList>& club);

private:
    void showName();
    void showStrength();
    void showFacts();
    void initPlayer();
    void showTips(const TeamPlayerData& player);
    void initBtn();

    TeamInfoMediator* mediator_ = nullptr;
    Ref<TeamPlayerList> club_;
    const Ref<Container> buttons_ = add(make<Container>());
};

}
