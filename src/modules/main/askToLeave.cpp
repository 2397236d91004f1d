#include "modules/main/askToLeave.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "engine/EngineMediator.h"
#include "engine/channels/AndroidFplom.h"

namespace hub {

namespace {

void backToLogin()
{
    Global::facade->sendNotification("reLogin");
}

void leaveApplication()
{
    App::keepAwake(false);
    App::exit();
}

// The hub is gone after the first step, and the shell is a new one.
void changeAccountOf91()
{
    backToLogin();
    Global::facade->sendNotification("requestANE", List<Value> {Global::account_change});
}

void changeAccountOf360()
{
    EngineMediator::accChange = true;
    Global::_360AuthCode.clear();
    backToLogin();
}

void logOutOfPlatform()
{
    Global::_5PlomSign.clear();
    Global::_5PlomToken.clear();
    AndroidFplom::FplomLogout();
    leaveApplication();
}

Task logOutAndLeave(Sdk& sdk, const char* operation)
{
    return [&sdk, operation] {
        sdk.call(operation);
        leaveApplication();
    };
}

// None: the channel changes accounts without leaving. The shell tells UC's SDK when the application ends.
Task exitOnAndroid(int channel)
{
    switch (channel) {
    case channel::nd91:
        return [] {
            EngineMediator::accChange = true;
            NdCommplatform().call("ndExit");
        };
    case channel::downjoy:
        return logOutAndLeave(DownJoyPlatform(), "logout");
    case channel::wandoujia:
        return logOutAndLeave(WandoujiaPlatform(), "doLogout");
    case channel::xiaomi:
        return logOutAndLeave(XiaoMiPlatform(), "miLogout");
    case channel::uc:
    case channel::youxiduo:
    case channel::zen365:
    case channel::site2324:
    case channel::baidu:
        return leaveApplication;
    default:
        return {};
    }
}

}

void askToLeave()
{
    const Words w("Main");
    const Counted* const hub = Global::centerMain.get();
    const int android = Global::deviceType == device::android ? Global::flg : 0;
    const std::string toLogin = Global::word("BackLogin");

    if (const Task exit = exitOnAndroid(android))
        CommonUIGet::confirmBox(
            w("exitToSwitch"), hub, exit, {.okText = w("exitGame"), .cancelText = toLogin, .cancel = backToLogin});
    else if (android == channel::publishing)
        CommonUIGet::confirmBox(
            w("logoutToSwitch"), hub, logOutOfPlatform, {.okText = w("logout"), .cancelText = toLogin, .cancel = backToLogin});
    else if (android == channel::qihoo360)
        CommonUIGet::confirmBox(w("loginToSwitch"), hub, changeAccountOf360, {.okText = toLogin});
    else if (Global::flg != channel::nd91)
        CommonUIGet::confirmBox(w("realyExit"), hub, backToLogin);
    else if (EngineInter::connected())
        CommonUIGet::confirmBox(w("realyExit"), hub, changeAccountOf91);
    else
        CommonUIGet::confirmBox(Global::word("netError"), hub, backToLogin);
}

}
