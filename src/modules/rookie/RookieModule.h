#pragma once

#include "common/base/Module.h"

namespace rookie {

// The guide of new managers, on top of the main screen. It is not built yet.
class RookieModule final : public Module {
public:
    RookieModule() : Module("Rookie") {}
    Ref<StartupCommand> getStartupCommand() override;
};

}
