#pragma once

#include "common/base/Module.h"
#include "common/base/View.h"

// A module is one declaration, in src/modules/court/CourtModule.cpp, where the build finds it:
//
//     ModuleMaker CourtModule = moduleOf<court::CourtBack, court::CourtMediator>;
//
// When it starts it loads the art library of its folder's name, if there is one, and shows a new back view; then each mediator
// is made with that view and registered, in this order.
using ModuleMaker = Ref<Module> (*)(const std::string& name);

class DeclaredModule final : public Module {
public:
    using Build = void (*)(DeclaredModule& module);
    DeclaredModule(const std::string& name, Build build)
        : Module(name)
        , build_(build)
    {
    }
    Ref<StartupCommand> getStartupCommand() override;
    void show(const Ref<DisplayObject>& back); // one without a name is called "courtBack"

private:
    const Build build_;
};

template <class Back, class... Mediators>
Ref<Module> moduleOf(const std::string& name)
{
    return make<DeclaredModule>(name, [](DeclaredModule& module) {
        const Ref<Back> back = make<Back>();
        module.show(back);
        (module.facade()->registerMediator(make<Mediators>(back)), ...);
    });
}

// A new module of a name, as "Court"; none when there is no such one.
Ref<Module> makeModule(const std::string& name);
bool moduleExists(const std::string& name);
