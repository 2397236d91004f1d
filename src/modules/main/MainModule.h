#pragma once

#include "common/base/Module.h"

namespace hub {

// The centre of the game, from the load to the next login. For now it shows the club as the stores hold it.
class MainModule final : public Module {
public:
    MainModule() : Module("Main") {}
    Ref<StartupCommand> getStartupCommand() override;
};

}
