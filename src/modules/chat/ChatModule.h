#pragma once

#include "common/base/Module.h"

namespace chat {

// The left panel. For now it only leads back.
class ChatModule final : public Module {
public:
    ChatModule() : Module("Chat") {}
    Ref<StartupCommand> getStartupCommand() override;

    std::string leagueTopic; // the notice of the club's league
};

}
