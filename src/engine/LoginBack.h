#pragma once

#include "display/Clip.h"

class EngineMediator;

// The first screen: it leads to an account's login and hands that to the shell's start().
class LoginBack final : public Clip {
public:
    explicit LoginBack(EngineMediator& shell);
    // Logs in again as before, without being shown.
    void APPlogining();
    void onANEloginMessageReload();

private:
    Weak<EngineMediator> shell_;
};
