#include "common/Global.h"
#include "common/Settings.h"
#include "engine/channels/StoreChannel.h"
#include "platform/Text.h"

namespace {

// Its SDK asks the account server itself. The reply is kept for the run: the next login goes without the SDK.
class Xiaomi final : public StoreChannel {
public:
    Xiaomi()
        : StoreChannel("mc_logincom")
    {
    }

    void initANE() override
    {
        listen(XiaoMiPlatform(), &Xiaomi::status);
        XiaoMiPlatform().setUp("initMiSDK", {settings::number("miId"), settings::text("miKey")});
    }

    void login() override
    {
        if (Global::xiaomiLoginInfo.empty())
            XiaoMiPlatform().call("miLogin");
        else
            enterWith(Global::xiaomiLoginInfo);
    }

private:
    void status(const std::string& code, const std::string& level)
    {
        if (code == "MiLogin_Success") {
            const std::size_t bar = std::min(level.find('|'), level.size());
            Global::xiaomiUID = level.substr(0, bar);
            const std::string session = bar < level.size() ? level.substr(bar + 1) : "";
            XiaoMiPlatform().call("identifyUser", {Global::web + "/mi/login", Global::xiaomiUID, session});
        } else if (code == "IdentifyUser_Back") {
            Global::xiaomiLoginInfo = level;
            enterWith(level);
        }
    }
};

}

Ref<StoreChannel> xiaomi()
{
    return make<Xiaomi>();
}
