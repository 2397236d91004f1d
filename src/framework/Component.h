#pragma once

#include "display/Clip.h"
#include "framework/Facade.h"

class Component;

// Runs once when its module starts: registers the module's proxy and mediator and adds its view.
class StartupCommand : public Counted {
public:
    virtual void execute(Ref<Component> module) = 0;
};

// The root object of a module. It starts when it first enters the display tree, and ends with dispose().
class Component : public Clip {
public:
    explicit Component(std::string module);

    const Ref<Facade>& facade() const { return facade_; }
    const std::string& moduleName() const { return facade_->applicationName(); }
    void connect(Ref<Router> router, std::string defaultAddress)
    {
        facade_->connect(std::move(router), std::move(defaultAddress));
    }

    virtual Ref<StartupCommand> getStartupCommand() = 0;
    // Runs the start-up command now. A module that was started does not start again; after dispose() it does.
    void start();
    bool started() const { return started_; }
    virtual void dispose();

protected:
    void enteredStage() override;

private:
    Ref<Facade> facade_;
    bool started_ = false;
};
