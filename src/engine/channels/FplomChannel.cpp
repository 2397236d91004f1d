/*
 * Logs in with a sign and a token that the SDK delivers as XML, and passes them on to the account
 * server together with the app's id. Both are kept in Global, so a later login() in the same run
 * goes to the server without the SDK.
 */
#include "common/Global.h"
#include "common/Settings.h"
#include "engine/channels/AndroidFplom.h"
#include "engine/channels/StoreChannel.h"
#include "engine/channels/xmlText.h"

namespace {

class FplomChannel final : public StoreChannel {
public:
    FplomChannel()
        : StoreChannel("mc_game5p")
    {
        on("addMoney5P", &FplomChannel::addMoney5P);
        listen(AndroidFplom::getInstance(), &FplomChannel::status);
    }

    // Once in a run, when the language file has come: the app's id stands there.
    void initANE() override
    {
        AndroidFplom::FplomInit(Global::word("plomVersion"), settings::text("plomKey"));
        AndroidFplom::FplomInserver(settings::text("plomServer"));
    }

    void login() override
    {
        // A sign shorter than three characters counts as none.
        if (Global::_5PlomSign.size() < 3)
            AndroidFplom::FplomLogin();
        else
            on5PlomloginMessage(Global::_5PlomSign, Global::_5PlomToken);
    }

private:
    void status(const std::string& code, const std::string& level)
    {
        // Other answers, "pay_result" among them, are passed over here.
        if (code == "login_result")
            on5PlomloginMessage(xmlText(level, "sign"), xmlText(level, "token"));
    }

    void on5PlomloginMessage(const std::string& sign, const std::string& token)
    {
        Global::_5PlomSign = sign;
        Global::_5PlomToken = token;
        enter("/plom/login", {{"sign", sign}, {"token", token}, {"appid", Global::word("plomVersion")}});
    }

    void addMoney5P()
    {
        const std::string server = std::to_string(Global::shardId);
        // The server goes along twice: for shard 12 the extra information is "12" and the sid is
        // "S12".
        AndroidFplom::FplomPay(1, server, "S" + server);
    }
};

}

Ref<StoreChannel> fplomChannel()
{
    return make<FplomChannel>();
}
