#include "modules/noviceBag/NoviceBagMediator.h"

#include "common/ConstantNames.h"
#include "common/Service.h"

namespace noviceBag {

NoviceBagMediator::NoviceBagMediator(const Ref<NoviceBagBack>& view)
    : Mediator("noviceBagMediator", view, "NoviceBag")
    , back_(view)
{
    hears(Service::NOVICEBAGDAYLIST, "dayList", &NoviceBagMediator::respondToDayList);
    hears(Service::NOVICEBAGGETAWARD, "getAward", &NoviceBagMediator::respondToGetAward);
}

void NoviceBagMediator::onRegister()
{
    back_->closesModule(this);
    back_->claim = [this](int day) { ask(Service::NOVICEBAGGETAWARD, {{"day", day}}); };
    ask(Service::NOVICEBAGDAYLIST);
}

void NoviceBagMediator::respondToDayList(Ref<ActiveLoginDayDateList> days)
{
    globalData = days;
    back_->showData(*globalData);
}

void NoviceBagMediator::respondToGetAward(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || !globalData)
        return;
    if (reply->val == std::string(ConstantNames::Errorcode_102001))
        ask(Service::NOVICEBAGDAYLIST);
    if (refused(*reply))
        return;
    if (const auto today = globalData->list.find([this](const auto& one) { return int(one->day) == int(globalData->day); }))
        today->isReceive = 1;
    back_->showData(*globalData);
}

}
