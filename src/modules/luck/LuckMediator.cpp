#include "modules/luck/LuckMediator.h"

#include "common/Global.h"
#include "common/Service.h"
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
    ask(Service::SHOWLUCK);
}

void LuckMediator::respondToShowLuck(Ref<TeamLoginDayData> state, const Echo& asked)
{
    if (asked.unasked())
        return;
    if (data)
        return renew(state);
    data = state;
    propArr = text::integers(*data->propIds);
    back_->init(propArr, *data);
}

void LuckMediator::start()
{
    if (!data || spent_) // an answer was lost, and with it what the next draw wins
        return ask(Service::SHOWLUCK);
    if (data->currNum >= data->maxNum)
        return CommonUIGet::alertBox(w("noTimes"));
    back_->spin(cellOf(propArr, data->propId), data->propId, [this, prize = int(data->propId)] {
        spent_ = true;
        won_ = prize;
        ask(Service::GETLUCKPROP);
    });
}

void LuckMediator::respondToGetProp(Ref<TeamLoginDayData> state, const Echo& asked)
{
    if (asked.unasked() || !data)
        return;
    if (const Ref<PropsData> won = Prop::getProp(won_))
        propName.push_back(won->name);
    renew(state);
}

void LuckMediator::renew(const Ref<TeamLoginDayData>& state)
{
    data = state;
    spent_ = false;
    back_->showCounts(*data);
}

void LuckMediator::share()
{
    tell("Engine", "requestANE", List<Value> {Global::share, w("shareWord", text::join(propName, ","))});
}

}
