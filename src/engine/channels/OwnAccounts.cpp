#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "engine/PadTest.h"
#include "engine/channels/PurchaseBridge.h"
#include "engine/login/LoginBack.h"
#include "platform/Loop.h"

namespace {

constexpr double shareMilliseconds = 1500; // until the other application has gone

// No store channel: managers log in with accounts of the game. What the purchase extension reports stays of use during play.
class OwnAccounts final : public PurchaseBridge {
    void answer(const std::string& text) override
    {
        if (text.starts_with("MAC"))
            device(PadTest::sysDeviceID, text);
        else if (text.starts_with("<"))
            PurchaseBridge::answer(text);
        else if (text.starts_with("IP5"))
            tallPhone();
        else if (text.starts_with("WET"))
            later(shareMilliseconds, this, [this] { shared(); });
        else if (text.starts_with("CAN"))
            Global::appJB = true;
    }
    void answer(const std::string&, const Value&) override { }

    void device(const std::string& id, const std::string& mac) override
    {
        PurchaseBridge::device(id, mac);
        if (const Ref<LoginBack> login = screen.lock(); login && !Global::macInfoReq.none())
            login->getShard();
    }
    void tallPhone()
    {
        if (!std::exchange(PadTest::iphone5, true))
            sendNotification("reLogin"); // the stage is laid out anew
    }
    void shared()
    {
        CommonUIGet::alertBox("恭喜经理,分享成功!");
        tell("Main", "weiXin");
    }
};

}

Ref<StoreChannel> ownAccounts()
{
    return make<OwnAccounts>();
}
