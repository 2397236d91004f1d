#include "common/base/Mediator.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/RunTime.h"
#include "records/generic.h"

Mediator::Mediator(std::string name, Ref<DisplayObject> view, std::string module)
    : BaseMediator(std::move(name), std::move(view))
    , moduleName(std::move(module))
    , w(moduleName)
{
    if (viewComponent())
        if (auto* const parent = dynamic_cast<Module*>(viewComponent()->parent()))
            parent->name = moduleName;
    on(Global::BEREMOVE, &Mediator::respondToBeRemove);
}

void Mediator::hears(int messageType, const std::string& notification) const
{
    Constants::regSocket(messageType, notification, moduleName);
}

void Mediator::ask(RequestType type, Value params, Overlay overlay, Answer then) const
{
    EngineInter::send(facade, std::move(params), type, std::move(then), overlay == Overlay::shown);
}

void Mediator::ask(RequestType type, Value params, Answer then) const
{
    ask(type, std::move(params), Overlay::shown, std::move(then));
}

bool Mediator::refused(const DefaultData& reply)
{
    if (reply.val == "0")
        return false;
    CommonUIGet::alertBox(whyRefused(reply));
    return true;
}

bool Mediator::refused(int code)
{
    DefaultData result;
    result.val = std::to_string(code);
    return refused(result);
}

std::string Mediator::whyRefused(const DefaultData& reply)
{
    const std::string why = Global::error(reply.val);
    return why.empty() ? Global::error("100001") : why;
}

void Mediator::respondToBeRemove(Value flag)
{
    beRemove(flag.text());
}

void Mediator::beRemove(const std::string&, std::function<void(Ref<Module>)> callback)
{
    const Ref<Mediator> alive(this);
    if (callback)
        callback(RunTime::getInstance().getMod(moduleName));
    RunTime::getInstance().removeModule(moduleName);
}
