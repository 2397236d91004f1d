#pragma once

#include "common/base/Module.h"

namespace loader {

// Between the login and the game: fetches all that the client holds of the league and the club, then opens the game.
class LoaderModule final : public Module {
public:
    LoaderModule() : Module("Loader") {}
    Ref<StartupCommand> getStartupCommand() override;
};

}
