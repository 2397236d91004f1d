#include "common/Global.h"
#include "common/Settings.h"
#include "common/kit/CommonUIGet.h"
#include "engine/channels/StoreChannel.h"
#include "engine/channels/UCSDKPlatform.h"
#include "platform/Json.h"
#include "platform/Text.h"

namespace {

constexpr const char* debugLevel = "debug";

class UcOnAndroid final : public StoreChannel {
public:
    UcOnAndroid()
        : StoreChannel("mc_gameuc")
    {
        on("buyTicketForUC", &UcOnAndroid::buyTicketForUC);
    }

    void initANE() override
    {
        Sdk& sdk = UCSDKPlatform::getSdk();
        listen(sdk, &UcOnAndroid::status);
        sdk.call("setLogLevel", {debugLevel});
        sdk.call("setOrientation", {"landscape"});
        sdk.call("setLoginUISwitch", {"widget"});
        sdk.call("initSDK",
            {false, debugLevel, settings::number("ucCpId"), settings::number("ucGameId"), settings::number("ucServer"), "澜星队",
                true, true});
    }

    void login() override
    {
        if (Global::ucSid.size() < 3)
            UCSDKPlatform::getSdk().call("login", {false, "", {}});
        else
            onUCloginMessage(Global::ucSid);
    }

private:
    // {"type": "login", "code": 0, "sid": "…"}; any other code means that there is no login.
    void status(const std::string& code, const std::string& level)
    {
        if (code != UCSDKPlatform::EVENT_TYPE_UCGameSDKCallback)
            return;
        const Value result = json::read(level);
        if (!(result["type"] == "login"))
            return;
        if (result["code"] == 0)
            onUCloginMessage(result["sid"].text());
        else
            CommonUIGet::alertBox("登录没有完成，请再试一次");
    }

    void onUCloginMessage(const std::string& sid)
    {
        Global::ucSid = sid;
        enter("/ucan/login", {{"sid", sid}});
    }

    // The amount in yuan; 0 lets the manager enter it in the SDK.
    void buyTicketForUC(Value, const std::string& amount)
    {
        UCSDKPlatform::getSdk().call("pay",
            {false, text::toNumber(amount), settings::number("ucServer"), Global::userId, "", "",
                std::to_string(Global::shardId) + "-ucan"});
    }
};

}

Ref<StoreChannel> ucOnAndroid()
{
    return make<UcOnAndroid>();
}
