#include "framework/Component.h"

#include "platform/Timings.h"

Component::Component(std::string module) : facade_(make<Facade>(std::move(module)))
{
    name = moduleName();
}

void Component::start()
{
    if (started_)
        return;
    started_ = true;
    const double before = timings::now();
    getStartupCommand()->execute(this);
    timings::note("opening " + moduleName(), timings::now() - before);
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
