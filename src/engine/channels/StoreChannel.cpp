#include "engine/channels/StoreChannel.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "engine/login/AccountServer.h"
#include "engine/login/LoginBack.h"

Ref<StoreChannel> StoreChannel::ofThisBuild()
{
    const bool ios = Global::deviceType == 1;
    switch (Global::flg) {
    case 2: return ios ? nd91OnIos() : nd91OnAndroid();
    case 4: case 7: return bridgeChannel();
    case 5: return ios ? bridgeChannel() : ucOnAndroid();
    case 6: return ios ? bridgeChannel() : identifyChannel();
    case 8: return fplomChannel();
    case 10: return wandoujia();
    case 11: return channel360();
    case 12: return xiaomi();
    case 13: case 14: case 15: case 16: case 17: case 18: return identifyChannel();
    default: return ownAccounts();
    }
}

void StoreChannel::enter(const std::string& page, const Value& form, const std::string& name)
{
    const Ref<LoginBack> login = screen.lock();
    if (!login || !login->checkServers())
        return;
    LoginBack::uname = name;
    login->ask(Global::web + page, form, [self = Ref<StoreChannel>(this)](const Value& reply) { self->answered(reply); });
}

void StoreChannel::enterWith(const std::string& reply)
{
    const Ref<LoginBack> login = screen.lock();
    if (!login || !login->checkServers())
        return;
    LoginBack::uname = "";
    answered(accountServer::read(reply));
}

void StoreChannel::answered(const Value& reply)
{
    if (good(reply))
        return letIn(reply);
    CommonUIGet::alertBox(reply["ret"] == -3 ? "您的账号被冻结了!" : "帐号登录错误:" + accountServer::reason(reply));
    refused();
}

void StoreChannel::letIn(const Value& reply)
{
    if (const Ref<LoginBack> login = screen.lock())
        login->go(reply);
}

void StoreChannel::quit()
{
    App::keepAwake(false);
    App::exit();
}
