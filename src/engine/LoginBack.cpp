#include "engine/LoginBack.h"

#include "engine/EngineMediator.h"

LoginBack::LoginBack(EngineMediator& shell) : Clip("Shell_Login"), shell_(&shell)
{
    name = "loginBack";
    child<Clip>("startBtn")->on(events::click, [this] { APPlogining(); });
}

void LoginBack::APPlogining()
{
    if (const Ref<EngineMediator> shell = shell_.lock())
        shell->start();
}

void LoginBack::onANEloginMessageReload()
{
    APPlogining();
}
