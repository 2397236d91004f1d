#include "framework/Component.h"

#include "platform/Timings.h"

Component::Component(std::string module)
    : facade_(make<Facade>(std::move(module)))
{
    name = moduleName();
}

void Component::start()
{
    if (started_)
        return;
    started_ = true;
    static std::set<std::string> opened;
    timings::waitBegins("opening " + moduleName() + (opened.insert(moduleName()).second ? "" : " again"));
    getStartupCommand()->execute(this);
}

void Component::dispose()
{
    facade_->dispose();
    started_ = false;
}

void Component::enteredStage()
{
    Clip::enteredStage();
    start();
}
