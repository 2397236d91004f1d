#include "engine/BackKey.h"

#include "common/Global.h"
#include "common/kit/windows/PopBox.h"
#include "engine/EngineMediator.h"
#include "engine/channels/AndroidFplom.h"

namespace {

void leaveGame()
{
    App::keepAwake(false);
    App::exit();
}

void leaveThroughChannel(Sdk& sdk, const char* operation)
{
    EngineMediator::accChange = false;
    sdk.call(operation);
}

}

void backKeyPressed()
{
    const int channel = Global::deviceType == 2 ? Global::flg : 0; // the channels' ways out are those of Android
    if (channel == 2)
        return leaveThroughChannel(NdCommplatform(), "ndExit");
    if (channel == 11)
        return leaveThroughChannel(Commplatform360(), "exit");
    if (channel == 18)
        return PopBox::getInstance()->interrupt("经理确定要注销游戏吗?", [] { BaiDuPlatform().call("showUserCenter"); });
    PopBox::getInstance()->interrupt("经理确定退出游戏吗?", [channel] {
        if (channel == 8 && Global::userId.size() > 3)
            AndroidFplom::FplomLogout();
        leaveGame();
    });
}
