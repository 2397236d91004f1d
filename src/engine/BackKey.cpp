#include "engine/BackKey.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "engine/EngineMediator.h"
#include "engine/channels/AndroidFplom.h"

namespace {

void leaveGame()
{
    App::keepAwake(false);
    App::exit();
}

// Whoever presses the key again is asked once.
void interrupt(const std::string& question, Task leave)
{
    static Ref<Counted> asking;
    asking = make<Counted>();
    CommonUIGet::confirmBox(question, asking.get(), std::move(leave), {.urgent = true});
}

void leaveThroughChannel(Sdk& sdk, const char* operation)
{
    EngineMediator::accChange = false;
    sdk.call(operation);
}

}

void backKeyPressed()
{
    const int store = Global::deviceType == device::android ? Global::flg : 0; // the channels' ways out are those of Android
    if (store == channel::nd91)
        return leaveThroughChannel(NdCommplatform(), "ndExit");
    if (store == channel::qihoo360)
        return leaveThroughChannel(Commplatform360(), "exit");
    if (store == channel::baidu)
        return interrupt("经理确定要注销游戏吗?", [] { BaiDuPlatform().call("showUserCenter"); });
    interrupt("经理确定退出游戏吗?", [store] {
        if (store == channel::publishing && Global::userId.size() > 3)
            AndroidFplom::FplomLogout();
        leaveGame();
    });
}
