/*
 * Drives the 91 SDK on Android through set-up, version check, login and payment. initANE starts
 * the SDK, and its answers come to status(), which hands them to one method per function name.
 * login() and account() go through ready() first, so nothing happens until
 * Global::haveUpdateCheck91 is set. The identity lives in Global, while accChange and changeAcc
 * decide whether a new one is sent to the account server or only kept.
 */
#include "common/Settings.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "engine/channels/Nd91.h"
#include "engine/channels/xmlText.h"

#include <cstdio>

namespace {

constexpr int cancelled = -12;
constexpr double quitMilliseconds = 3000; // for what is on the screen to be read

std::string hexDigits(int count)
{
    std::string digits;
    while (count-- > 0)
        digits += "0123456789abcdef"[ObjUtil::getRandomInt(0, 15)];
    return digits;
}

// As in 1f0c2a9b-93d1-4e77-a0c2-8f2e61b09c11, with the time in the last part.
std::string orderId()
{
    // Sixteen hexadecimal digits and the closing zero.
    char time[17];
    std::snprintf(time, sizeof time, "%016llx", static_cast<unsigned long long>(Clock::date()));
    std::string id = hexDigits(8);
    for (int i = 0; i < 3; ++i)
        id += "-" + hexDigits(4);
    // Skipping eight digits leaves the low 32 bits of the time. For 1700000000000 the buffer holds
    // "0000018bcfe56800", so the last part is "cfe56800" and four random digits, twelve in all.
    return id + "-" + (time + 8) + hexDigits(4);
}

class Nd91OnAndroid final : public Nd91<StoreChannel> {
public:
    Nd91OnAndroid() { on("addMoney", &Nd91OnAndroid::addMoney); }

    void initANE() override
    {
        listen(NdCommplatform(), &Nd91OnAndroid::status);
        // Set only when the SDK has reported success, so after a failed start ready() can try
        // again through here.
        if (Global::aneHaveInit)
            return;
        NdCommplatform().call("init91SDK", {settings::number("nd91Id"), settings::text("nd91Key"), 0});
        NdCommplatform().call("ndSetScreenOrientation", {1});
    }

    void login() override
    {
        if (!ready())
            return;
        // Both marks are cleared so that the identity from this login is sent on by loggedIn
        // rather than only kept.
        changeAcc = EngineMediator::accChange = false;
        if (Global::sessionID.size() < 3)
            NdCommplatform().call("ndLogin");
        else
            onANEloginMessage();
    }

    void account() override
    {
        if (!ready())
            return;
        changeAcc = EngineMediator::accChange = true;
        NdCommplatform().call("ndEnterPlatform");
    }

private:
    // Never reset in a run: once an update has begun, login and account stay closed until the
    // program is started again.
    bool isUpdating = false; // the SDK installs a new version

    bool ready()
    {
        if (isUpdating) {
            CommonUIGet::alertBox("游戏正在更新,请更新后重新打开游戏!");
            return false;
        }
        if (const Ref<LoginBack> login = screen.lock())
            login->keepServers();
        if (Global::haveUpdateCheck91)
            return true;
        // Starts the SDK if that has not succeeded yet. The press itself is not remembered, so the
        // manager has to press again later.
        initANE();
        CommonUIGet::alertBox("版本更新监测中...");
        return false;
    }

    void status(const std::string& code, const std::string& level)
    {
        if (code == "NdInitFunction")
            initialised(text::toInt(level));
        else if (code == "NdAppVersionUpdateFunction")
            versionChecked(text::toInt(xmlText(level, "responseCode")), text::toInt(xmlText(level, "statusCode")));
        else if (code == "NdLoginFunction")
            loggedIn(text::toInt(level));
        else if (code == "NdExitFunction")
            left();
    }

    void initialised(int result)
    {
        // Success already opens the way for login; a version check that reports afterwards can
        // close it again.
        if (result == 0)
            Global::haveUpdateCheck91 = Global::aneHaveInit = true;
        else if (result == cancelled)
            quit();
        else
            quitSoon("初始化错误：" + std::to_string(result), 4000);
    }

    void versionChecked(int response, int state)
    {
        // A response other than 0 means that the check itself failed, whatever the state says.
        if (response != 0 || state == 4) {
            Global::haveUpdateCheck91 = false;
            return CommonUIGet::alertBox("新版本更新检测失败,请确认网络是否连接!");
        }
        switch (state) {
        case 0:
            Global::haveUpdateCheck91 = true;
            return CommonUIGet::alertBox("无可用更新");
        case 1:
            Global::haveUpdateCheck91 = false;
            return CommonUIGet::alertBox("未安装SD卡");
        // Declining an ordinary update leaves haveUpdateCheck91 as it was, so a login allowed
        // before stays allowed.
        case 3:
            return CommonUIGet::alertBox("玩家取消普通更新");
        case 5:
            return update("强制更新中请稍候...程序3秒后自动关闭");
        case 6:
            return update("推荐更新中请稍候...程序3秒后自动关闭");
        default:
            return;
        }
    }

    void update(const std::string& what)
    {
        isUpdating = true;
        quitSoon(what, 2000);
    }

    // The milliseconds go to the message box alone. The program ends after quitMilliseconds,
    // whichever value is given: an update passes 2000 and still quits after 3000.
    void quitSoon(const std::string& why, double milliseconds)
    {
        CommonUIGet::alertBox(why, milliseconds);
        laterAnyway(
            quitMilliseconds,
            [] {
                NdCommplatform().call("ndLogout", {1});
                quit();
            },
            Through::always);
    }

    void loggedIn(int result)
    {
        if (result == cancelled) {
            NdCommplatform().call("ndLogout", {1});
            // With no session left, the next login() opens the SDK's login again instead of using
            // the old identity.
            Global::sessionID.clear();
            std::string indent;
            for (int i = 0; i < 18; ++i)
                indent += "&nbsp;";
            return CommonUIGet::alertBox(indent + "取消登录.<br>若91帐号异常,请从91助手帐号管理登录91号,然后再登录游戏.", 6000);
        }
        if (result != 0)
            return CommonUIGet::alertBox("登录错误：" + std::to_string(result));

        // A missing or failing SDK gives no value, which becomes an empty text here.
        const auto said = [](const char* operation) { return NdCommplatform().call(operation).value_or("").text(); };
        Global::uin = text::toNumber(said("ndGetLoginUin"));
        Global::guest = false;
        Global::sessionID = said("ndGetSessionId");
        // If either mark is set the identity is only kept, and the mark that was found is cleared.
        // Otherwise the login goes on to the account server.
        if (!std::exchange(EngineMediator::accChange, false) && !std::exchange(changeAcc, false))
            onANEloginMessage();
    }

    void left()
    {
        if (EngineMediator::accChange)
            NdCommplatform().call("ndLogout", {1});
        quit();
    }

    // The manager chooses the amount in the SDK. Its payment screen must not pause the SDK, see Global::_91puase.
    void addMoney()
    {
        // Has to come before the call that opens the payment screen.
        Global::_91puase = false;
        // The last text tells whom the payment is for: manager 42 on shard 7 gives "42,7".
        NdCommplatform().call("ndUniPayForCoin", {orderId(), 0, Global::userId + "," + std::to_string(Global::shardId)});
    }
};

}

Ref<StoreChannel> nd91OnAndroid()
{
    return make<Nd91OnAndroid>();
}
