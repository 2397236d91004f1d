#include "framework/Component.h"

Component::Component(std::string module) : facade_(make<Facade>(std::move(module)))
{
    name = moduleName();
}

void Component::start()
{
    if (started_)
        return;
    started_ = true;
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
