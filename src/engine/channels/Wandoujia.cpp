#include "common/Global.h"
#include "common/Settings.h"
#include "common/kit/CommonUIGet.h"
#include "engine/channels/StoreChannel.h"
#include "platform/Json.h"
#include "platform/Text.h"

namespace {

class Wandoujia final : public StoreChannel {
public:
    Wandoujia()
        : StoreChannel("mc_gamewdj")
    {
    }

    void initANE() override
    {
        listen(WandoujiaPlatform(), &Wandoujia::status);
        WandoujiaPlatform().call("initWdjSDK", {settings::number("wdjId"), settings::text("wdjKey")});
        WandoujiaPlatform().call("doLogout");
    }

    void login() override
    {
        if (Global::_wdjToken.size() < 3)
            WandoujiaPlatform().call("doLogin");
        else
            onANEloginMessageWDJ(Global::_wdjUID, Global::_wdjToken);
    }

private:
    void status(const std::string& code, const std::string& level)
    {
        if (code == "DoLogin_Success") {
            const Value login = json::read(level);
            onANEloginMessageWDJ(login["uid"].text(), login["token"].text());
        } else if (code == "DoLogin_Error") {
            CommonUIGet::alertBox(text::escaped(level), 6000);
        } else if (code == "DoPay_Success") {
            CommonUIGet::alertBox("支付成功,请等待服务器完成球券发送操作...");
        } else if (code == "DoPay_Error") {
            CommonUIGet::alertBox("支付失败,如有问题请联系客服", 3000);
        }
    }

    void onANEloginMessageWDJ(const std::string& uid, const std::string& token)
    {
        Global::_wdjUID = uid;
        Global::_wdjToken = token;
        enter("/wandoujia/login", {{"uid", uid}, {"token", token}}, uid);
    }
};

}

Ref<StoreChannel> wandoujia()
{
    return make<Wandoujia>();
}
