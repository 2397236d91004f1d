#pragma once

#include "common/base/Renewed.h"
#include "modules/league/LeagueBack.h"
#include "modules/league/ServicePane.h"
#include "records/generic.h"

namespace league {

// The tab of the league's buildings.
class ServiceMediator final : public Mediator {
public:
    explicit ServiceMediator(const Ref<LeagueBack>& view);

private:
    void showService();
    void dropTabs();
    void askList() const;
    void upgrade(int type, int grade);
    void respondToServiceList(Ref<LeagerServiceList> list);
    void respondToLeagueServiceUp(Ref<DefaultData> reply, const Echo& asked);

    const Ref<LeagueBack> back_;
    Ref<ServicePane> servicePane_;
    Renewed buildings_ {*this};
};

}
