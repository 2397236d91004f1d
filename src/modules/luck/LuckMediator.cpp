#include "modules/luck/LuckMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Prop.h"
#include "platform/Text.h"

namespace luck {

LuckMediator::LuckMediator(const Ref<LuckBack>& view)
    : Mediator("luckMediator", view, "Luck")
    , back_(view)
{
    hears(Service::SHOWLUCK, "showLuck", &LuckMediator::respondToShowLuck);
    hears(Service::GETLUCKPROP, "getProp", &LuckMediator::respondToGetProp);
}

void LuckMediator::onRegister()
{
    back_->wire(
        this, [this] { start(); }, [this] { share(); });
    EngineInter::send(facade, {}, Service::SHOWLUCK);
}

void LuckMediator::respondToShowLuck(Ref<TeamLoginDayData> state)
{
    if (data)
        return;
    data = state;
    for (const std::string& id : text::split(*data->propIds, ","))
        if (!id.empty())
            propArr.push_back(text::toInt(id));
    back_->init(propArr, *data);
}

void LuckMediator::start()
{
    if (!data)
        return EngineInter::send(facade, {}, Service::SHOWLUCK); // the first answer was lost
    if (data->currNum >= data->maxNum)
        return CommonUIGet::alertBox(w("noTimes"));
    back_->spin(cellOf(propArr, data->propId), data->propId, [this] { EngineInter::send(facade, {}, Service::GETLUCKPROP); });
}

void LuckMediator::respondToGetProp(Ref<TeamLoginDayData> state, const Echo& asked)
{
    if (asked.unasked() || !data)
        return;
    if (const Ref<PropsData> won = Prop::getProp(data->propId))
        propName.push_back(won->name);
    data = state;
    back_->showCounts(*data);
}

void LuckMediator::share()
{
    routeNotification("requestANE", List<Value> {Global::share, w("shareWord", text::join(propName, ","))}, {}, "Engine/*");
}

}
