#include "common/base/ModuleOf.h"

#include "display/Art.h"
#include "platform/Files.h"
#include "platform/Text.h"

// The build lists the modules: a line MODULE(Court) for each.
#define MODULE(Name) extern ModuleMaker Name##Module;
#include "modules.inc"
#undef MODULE

namespace {

ModuleMaker makerOf(const std::string& name)
{
#define MODULE(Name)                                                                                                             \
    if (name == #Name)                                                                                                           \
        return Name##Module;
#include "modules.inc"
#undef MODULE
    return nullptr;
}

}

Ref<Module> makeModule(const std::string& name)
{
    const ModuleMaker maker = makerOf(name);
    return maker ? maker(name) : nullptr;
}

bool moduleExists(const std::string& name)
{
    return makerOf(name) != nullptr;
}

Ref<StartupCommand> DeclaredModule::getStartupCommand()
{
    struct Startup final : StartupCommand {
        void execute(Ref<Component> component) override
        {
            const Ref<DeclaredModule> module = component.as<DeclaredModule>();
            const std::string library = text::lowerFirst(module->moduleName());
            if (files::exists(files::application("art/" + library)))
                art::load(library);
            module->build_(*module);
        }
    };
    return make<Startup>();
}

void DeclaredModule::show(const Ref<DisplayObject>& back)
{
    if (back->name.empty())
        back->name = text::lowerFirst(moduleName()) + "Back";
    add(back);
}
