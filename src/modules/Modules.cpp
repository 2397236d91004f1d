#include "modules/Modules.h"

#include "modules/buildTeam/BuildTeamModule.h"
#include "modules/chat/ChatModule.h"
#include "modules/loader/LoaderModule.h"
#include "modules/main/MainModule.h"
#include "modules/rookie/RookieModule.h"

#include <unordered_map>

namespace {

template <class M>
Ref<Module> fresh()
{
    return make<M>();
}

const std::unordered_map<std::string, Ref<Module> (*)()> makers{
    {"buildTeam", fresh<buildTeam::BuildTeamModule>},
    {"chat", fresh<chat::ChatModule>},
    {"loader", fresh<loader::LoaderModule>},
    {"main", fresh<hub::MainModule>},
    {"rookie", fresh<rookie::RookieModule>},
};

}

Ref<Module> makeModule(const std::string& name)
{
    const auto maker = makers.find(name);
    return maker == makers.end() ? nullptr : maker->second();
}
