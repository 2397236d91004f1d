#include "common/LoaderUtil.h"

#include "common/Constants.h"
#include "common/RunTime.h"
#include "modules/Modules.h"
#include "platform/Text.h"

void LoaderUtil::loadModule(const std::string& name, const Ref<Container>& parent, Ready onComplete, bool noAdd)
{
    createModule(text::lowerFirst(name), [&](Ref<Module> module) {
        if (parent && !noAdd)
            parent->add(module);
        if (onComplete)
            onComplete(module);
    });
}

void LoaderUtil::createModule(const std::string& name, Ready callback)
{
    RunTime& open = RunTime::getInstance();
    const std::string key = text::upperFirst(name);
    Ref<Module> module = open.getMod(key);
    if (!module) {
        module = makeModule(name);
        if (!module)
            return;
        module->connect(Constants::applicationRouter, Constants::defaultRouteAddress);
        open.addModule(key, module);
    }
    if (callback)
        callback(module);
}
