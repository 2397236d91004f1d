#include "modules/main/MainMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "engine/PadTest.h"
#include "modules/main/MainBack.h"

namespace hub {

MainMediator::MainMediator(const Ref<MainBack>& view)
    : Mediator(NAME, view, "Main")
{
    on("showModule", &MainMediator::respondToShowModule);
    on(Global::NETERROR, &MainMediator::respondToNetError);
}

void MainMediator::onRegister()
{
    PadTest::sendDeviceInfo(PadTest::sysDeviceID, PadTest::sysMac);
    EngineInter::send(
        facade, {{"flag", std::to_string(Global::flg)}, {"device", PadTest::sysDeviceID}}, Service::SEND_DVICEID, {}, false);
}

void MainMediator::respondToShowModule(Value, const std::string& module)
{
    if (module == "City" && EngineInter::curBigModule != module)
        EngineInter::openBigModule(module);
}

// These two channels can log in again by themselves.
void MainMediator::respondToNetError()
{
    CommonUIGet::confirmBox(Global::word("netError"), this, [] {
        const bool silently = Global::flg == 1 || Global::flg == 2;
        Global::socketHaveDisconnet = silently;
        Global::facade->sendNotification(silently ? "reConnect" : "reLogin");
    });
}

}
