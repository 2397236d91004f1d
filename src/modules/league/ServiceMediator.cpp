#include "modules/league/ServiceMediator.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"

namespace league {

ServiceMediator::ServiceMediator(const Ref<LeagueBack>& view)
    : Mediator("leagueServiceMediator", view, "League")
    , back_(view)
{
    on("showService", &ServiceMediator::showService);
    on("dropTabs", &ServiceMediator::dropTabs);
    hears(Service::SERVICELIST, "serviceList", &ServiceMediator::respondToServiceList);
    hears(Service::LEAGUEUP, "leagueServiceUp", &ServiceMediator::respondToLeagueServiceUp);
}

void ServiceMediator::showService()
{
    askList();
    if (!servicePane)
        servicePane = make<ServicePane>([this](int type) { ask(spends(Service::LEAGUEUP), {{"type", type}}); });
    servicePane->closeInfo();
    back_->show(servicePane);
    sendNotification("closeOther", servicePane->name);
}

void ServiceMediator::dropTabs()
{
    servicePane = nullptr;
}

void ServiceMediator::askList() const
{
    ask(Service::SERVICELIST, {{"pageNo", 1}, {"pageSize", 11}});
}

void ServiceMediator::respondToServiceList(Ref<LeagerServiceList> list)
{
    if (!servicePane)
        return;
    servicePane->clearAll();
    servicePane->data = list;
    servicePane->initData();
}

void ServiceMediator::respondToLeagueServiceUp(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    if (servicePane)
        servicePane->closeInfo();
    askList();
    CommonUIGet::alertBox(w("upSuccess"));
}

}
