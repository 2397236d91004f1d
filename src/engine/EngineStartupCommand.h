#pragma once

#include "framework/Component.h"

// Starts the shell: at first, and again after a lost connection or a logout.
class EngineStartupCommand final : public StartupCommand {
public:
    void execute(Ref<Component> application) override;
};
