/*
 * Serves several Android channels with one class, their differences held in a table of SDK,
 * success code and login arguments. A login takes two steps: the SDK reports success, status()
 * calls "identify", and the "Identify_Json" answer is the account server's reply that enterWith
 * takes. Global::flg selects the row and must be settled before the channel is made.
 */
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "engine/channels/StoreChannel.h"

namespace {

struct Way {
    int channel;
    // A function rather than a reference, so that only the Sdk of the chosen channel is created.
    Sdk& (*sdk)();
    const char* loggedIn = "Login_Success";
    List<Value> loginArguments = {};
};

const Way& way()
{
    static const Way ways[] = {
        {channel::downjoy, DownJoyPlatform},
        {channel::muMaYi, MuMaYiPlatform},
        {channel::baoRuan, BaoRuanPlatform, "Login_Token"},
        {channel::youxiduo, YouXiDuoPlatform},
        {channel::zen365, Zen365youPlatform, "Login_Success", {false}},
        {channel::site2324, Platform2324},
        {channel::baidu, BaiDuPlatform},
    };
    // The result is not compared with the end of the table, so Global::flg must be the channel of
    // one of the rows.
    return *std::find_if(std::begin(ways), std::end(ways), [](const Way& way) { return way.channel == Global::flg; });
}

// The channels whose SDK, once the manager is logged in there, asks the account server itself and gives its reply. All but
// Downjoy keep the reply for the run: the next login goes without the SDK.
class IdentifyChannel final : public StoreChannel {
public:
    IdentifyChannel()
        : StoreChannel(way().channel == channel::downjoy ? "mc_gamedj" : "mc_logincom")
        , sdk_(way().sdk())
    {
    }

    void initANE() override
    {
        listen(sdk_, &IdentifyChannel::status);
        List<Value> arguments;
        if (Global::flg == channel::muMaYi)
            arguments.push("Red"); // its looks
        if (Global::flg == channel::youxiduo)
            arguments.push(Global::youxiduoVer);
        // The listener is registered at each initANE, but Sdk::setUp lets only the first set-up
        // call of the run through.
        sdk_.setUp("initSDK", arguments);
    }

    void login() override
    {
        // Downjoy never fills antLoginInfo and asks its SDK each time.
        if (Global::flg == channel::downjoy || Global::antLoginInfo.empty())
            sdk_.call("login", way().loginArguments);
        else
            enterWith(Global::antLoginInfo);
    }
    void account() override { sdk_.call("showUserCenter"); }

private:
    void status(const std::string& code, const std::string& level)
    {
        if (code == way().loggedIn)
            sdk_.call("identify");
        else if (code == "Identify_Json")
            identified(level);
        else if (code == "Logout_Success" && Global::flg == channel::muMaYi)
            sendNotification("reLogin");
        else if (code == "Logout_Success" && Global::flg == channel::baidu)
            quit();
    }

    void identified(const std::string& reply)
    {
        if (Global::flg == channel::downjoy)
            return enterWith(reply);
        // Must be worked out before the next line overwrites the old reply. On MuMaYi a second
        // identity in the run means that the account was switched: it is stored, and the manager's
        // next login() uses it. The first identity enters at once.
        const bool another = Global::flg == channel::muMaYi && !Global::antLoginInfo.empty();
        Global::antLoginInfo = reply;
        if (another)
            CommonUIGet::alertBox("帐号切换成功,请点击登录按钮进行登录");
        else
            enterWith(reply);
    }

    Sdk& sdk_;
};

}

Ref<StoreChannel> identifyChannel()
{
    return make<IdentifyChannel>();
}
