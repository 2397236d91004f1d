#include "common/base/Module.h"

#include "display/Art.h"

Ref<Clip> Module::getClassByName(std::string_view name) const
{
    return art::find(name);
}
