#include "modules/Modules.h"

#include <unordered_map>

namespace {

template <class M>
Ref<Module> fresh()
{
    return make<M>();
}

const std::unordered_map<std::string, Ref<Module> (*)()> makers{
};

}

Ref<Module> makeModule(const std::string& name)
{
    const auto maker = makers.find(name);
    return maker == makers.end() ? nullptr : maker->second();
}
