#include "common/base/Module.h"

#include "common/base/Mediator.h"
#include "display/Art.h"

Ref<Clip> Module::getClassByName(std::string_view name) const
{
    return art::find(name);
}

bool Module::holdsSeat() const
{
    return std::ranges::any_of(facade()->mediators(), [](const Ref<BaseMediator>& one) {
        const Ref<Mediator> mediator = one.as<Mediator>();
        return mediator && mediator->holdsSeat();
    });
}

std::optional<std::string> Module::leavingAsks() const
{
    for (const Ref<BaseMediator>& one : facade()->mediators())
        if (const Ref<Mediator> mediator = one.as<Mediator>())
            if (std::optional<std::string> question = mediator->leavingAsks())
                return question;
    return std::nullopt;
}
