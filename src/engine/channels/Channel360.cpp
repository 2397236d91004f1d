/*
 * Trades a code from the 360 SDK for tokens at the account server and keeps the access token fresh
 * by a timer. login() either asks the SDK, whose answer comes to status(), or uses a code already
 * kept in Global. Both ways meet in onANEloginMessage360, and the reply ends in letIn or refused.
 */
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "engine/EngineMediator.h"
#include "engine/channels/StoreChannel.h"
#include "engine/login/AccountServer.h"
#include "platform/Text.h"

namespace {

constexpr double renewalMilliseconds = 1'750'000; // before the access token for payments runs out

// A reply without a token leaves the old one in place.
void renew()
{
    accountServer::ask(
        Global::web + "/api360/renewal", {{"refresh", Global::_360refreshCode}},
        [](const Value& reply) {
            if (!reply["token"].none())
                Global::_360Token = reply["token"].text();
        },
        {}, false);
}

// Each login needs a new code of the SDK. While accChange is set, a code is only kept until the manager has chosen a server.
class Channel360 final : public StoreChannel {
public:
    Channel360()
        : StoreChannel("mc_game360")
    {
    }

    void initANE() override
    {
        listen(Commplatform360(), &Channel360::status);
        Commplatform360().setUp("init360");
    }

    void login() override
    {
        // Anything shorter than three characters counts as no code.
        if (Global::_360AuthCode.size() < 3)
            Commplatform360().call("login");
        else
            onANEloginMessage360(Global::_360AuthCode);
    }

private:
    // "login:0:CODE" or "exit:…"
    void status(const std::string& code, const std::string&)
    {
        // "login:0:abc" gives three parts, and parts[2] is the code "abc". The size is checked
        // before the later parts are read.
        const std::vector<std::string> parts = text::split(code, ":");
        if (parts[0] == "login" && parts.size() > 2 && parts[1] == "0")
            loggedIn(parts[2]);
        else if (code.starts_with("exit") && code.find("退出游戏") != code.npos)
            quit();
    }

    void loggedIn(const std::string& authCode)
    {
        if (!EngineMediator::accChange)
            return onANEloginMessage360(authCode);
        Global::_360AuthCode = authCode;
        CommonUIGet::alertBox("帐号获取成功,请选择区号再登录.");
    }

    void onANEloginMessage360(const std::string& code)
    {
        Global::_360AuthCode = code;
        enter("/api360/login", {{"code", code}});
    }

    void letIn(const Value& reply) override
    {
        Global::_360Token = reply["token"].text();
        Global::_360refreshCode = reply["refresh"].text();
        Global::_360qihooId = reply["openid"].text();
        // Each login starts a new timer, so the previous one has to go or both would renew.
        cancel(stForRe);
        stForRe = every(renewalMilliseconds, &Commplatform360(), renew); // also while nobody is logged in
        StoreChannel::letIn(reply);
    }

    void refused() override
    {
        // Without its code the next login() must ask the SDK again, and with accChange set the new
        // code is kept rather than sent at once.
        EngineMediator::accChange = true;
        Global::_360AuthCode.clear();
    }

    // Static because the timer belongs to the Sdk and can outlive this object; a later Channel360
    // must still be able to cancel it.
    static inline TimerId stForRe = 0;
};

}

Ref<StoreChannel> channel360()
{
    return make<Channel360>();
}
