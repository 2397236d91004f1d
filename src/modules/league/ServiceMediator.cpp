#include "modules/league/ServiceMediator.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"

namespace league {

namespace {
const Value firstPage = {{"pageNo", 1}, {"pageSize", 11}};
}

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
        servicePane_ = make<ServicePane>([this](int type, int grade) { upgrade(type, grade); });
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
    ask(Service::SERVICELIST, firstPage);
}

void ServiceMediator::respondToServiceList(Ref<LeagerServiceList> list)
{
    if (!servicePane_)
        return;
    servicePane_->clearAll();
    servicePane_->data = list;
    servicePane_->initData();
    buildings_.came();
}

// Another leader may have raised the building since its card was opened. The grade after that costs more, and he has not read of
// it.
void ServiceMediator::upgrade(int type, int grade)
{
    const Callback again(servicePane_.get(), [this, type, grade] { upgrade(type, grade); });
    if (buildings_.renew(Service::SERVICELIST, firstPage, again))
        return;
    if (servicePane_->gradeOf(type) == grade)
        return ask(spends(Service::LEAGUEUP), {{"type", type}});
    servicePane_->showInfo(type);
    CommonUIGet::alertBox(w("raisedMeanwhile"));
}

void ServiceMediator::respondToLeagueServiceUp(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    if (servicePane_)
        servicePane_->raised(asked.sent("type").integer());
    askList();
    CommonUIGet::alertBox(w("upSuccess"));
}

}
