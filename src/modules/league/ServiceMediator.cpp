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
    if (!servicePane_)
        servicePane_ = make<ServicePane>([this](int type) { ask(spends(Service::LEAGUEUP), {{"type", type}}); });
    servicePane_->closeInfo();
    back_->show(servicePane_);
    sendNotification("closeOther", servicePane_->name);
}

void ServiceMediator::dropTabs()
{
    servicePane_ = nullptr;
}

void ServiceMediator::askList() const
{
    ask(Service::SERVICELIST, {{"pageNo", 1}, {"pageSize", 11}});
}

void ServiceMediator::respondToServiceList(Ref<LeagerServiceList> list)
{
    if (!servicePane_)
        return;
    servicePane_->clearAll();
    servicePane_->data = list;
    servicePane_->initData();
}

void ServiceMediator::respondToLeagueServiceUp(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    if (servicePane_)
        servicePane_->closeInfo();
    askList();
    CommonUIGet::alertBox(w("upSuccess"));
}

}
