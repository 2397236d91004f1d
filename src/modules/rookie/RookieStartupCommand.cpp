#include "modules/rookie/RookieModule.h"

namespace rookie {

namespace {

struct RookieStartupCommand final : StartupCommand {
    void execute(Ref<Component>) override { }
};

}

Ref<StartupCommand> RookieModule::getStartupCommand()
{
    return make<RookieStartupCommand>();
}

}
