#include "common/base/Mediator.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/Module.h"
#include "common/util/RunTime.h"
#include "platform/Text.h"

Mediator::Mediator(std::string name, Ref<DisplayObject> view, std::string module)
    : BaseMediator(std::move(name), std::move(view)), moduleName(std::move(module))
{
    langObject = Global::langObject.none() ? Value::emptyTable() : Global::langObject[moduleName + "Word"];
    if (viewComponent())
        if (auto* const parent = dynamic_cast<Module*>(viewComponent()->parent()))
            parent->name = moduleName;
    on(Global::BEREMOVE, &Mediator::respondToBeRemove);
}

void Mediator::hears(int messageType, const std::string& notification) const
{
    Constants::regSocket(messageType, notification, moduleName);
}

std::string Mediator::filled(std::string_view key, std::initializer_list<Value> arguments) const
{
    if (langObject.none())
        return std::string(key);
    const Value found = langObject[key];
    std::string result = found.none() ? "" : found.text();
    int number = 0;
    for (const Value& argument : arguments) {
        const std::string placeholder = "{" + std::to_string(++number) + "}";
        for (int time = 0; time < 3; ++time)
            result = text::replacedOnce(result, placeholder, argument.text());
    }
    return result;
}

Value Mediator::wo(std::string_view key) const
{
    const Value found = langObject[key];
    return found.none() ? Value("") : found;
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
