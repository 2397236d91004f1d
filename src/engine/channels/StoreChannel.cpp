#include "engine/channels/StoreChannel.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "engine/login/AccountServer.h"
#include "engine/login/LoginBack.h"

Ref<StoreChannel> StoreChannel::ofThisBuild()
{
    const bool ios = Global::deviceType == device::ios;
    // clang-format off
    switch (Global::flg) {
    case channel::nd91: return ios ? nd91OnIos() : nd91OnAndroid();
    case channel::pp: case channel::iosEdition: return bridgeChannel();
    case channel::uc: return ios ? bridgeChannel() : ucOnAndroid();
    case channel::downjoy: return ios ? bridgeChannel() : identifyChannel();
    case channel::publishing: return fplomChannel();
    case channel::wandoujia: return wandoujia();
    case channel::qihoo360: return channel360();
    case channel::xiaomi: return xiaomi();
    case channel::muMaYi: case channel::baoRuan: case channel::youxiduo: case channel::zen365: case channel::site2324:
    case channel::baidu: return identifyChannel();
    default: return ownAccounts();
    }
    // clang-format on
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
