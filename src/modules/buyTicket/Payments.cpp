#include "modules/buyTicket/Payments.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "engine/channels/InAppPurchase.h"
#include "engine/channels/Sdk.h"
#include "framework/Facade.h"
#include "modules/buyTicket/PackCount.h"
#include "platform/Text.h"
#include "records/club.h"

namespace buyTicket::payments {

namespace {

constexpr int ios = 1, android = 2;
constexpr int uc = 5, downjoy = 6, iosEdition = 7, wandoujia = 10, qihoo = 11, xiaomi = 12, muMaYi = 13, zen365 = 16, baidu = 18;
constexpr int yuanAPack = 6, fenAPack = 600;

void throughUC(int yuan)
{
    tell("Engine", "buyTicketForUC", std::to_string(yuan), std::to_string(yuan));
}

bool onAndroid(int packs)
{
    const int yuan = packs * yuanAPack, fen = packs * fenAPack;
    const std::string& user = Global::userId;
    const std::string shard = std::to_string(Global::shardId), order = text::ofNumber(std::floor(Clock::date()));
    switch (Global::flg) {
    case uc:
        throughUC(yuan);
        break;
    case downjoy:
        DownJoyPlatform().call("pay", {yuan, Global::shardId, user, "球券"});
        break;
    case wandoujia:
        WandoujiaPlatform().call("doPay",
            {"澜星队", std::to_string(packs * PackCount::couponsAPack) + "球券", fen, shard, shard + "," + user,
                Global::_wdjUID});
        break;
    case qihoo:
        Commplatform360().call("pay",
            {"60", "球券", "篮球澜星队", Global::myTeamInfo->teamName, user, std::to_string(fen),
                Global::web + "/api360/callback", order + user + shard, Global::_360qihooId, Global::_360Token, shard});
        break;
    case xiaomi:
        XiaoMiPlatform().call("miPay", {yuan, shard, order, Global::xiaomiUID});
        break;
    case muMaYi:
        MuMaYiPlatform().call("pay", {std::to_string(yuan), shard, user, "球券"});
        break;
    case zen365:
        Zen365youPlatform().call("pay", {std::to_string(yuan), shard});
        break;
    case baidu:
        BaiDuPlatform().call("pay", {std::to_string(fen), shard});
        break;
    default:
        return false;
    }
    return true;
}

}

void throughAppStore(int packs)
{
    if (packs < 10)
        InAppPurchase::startPayment(InAppPurchase::ONE_PACK, packs);
    else
        InAppPurchase::startPayment(InAppPurchase::TEN_PACKS, packs / 10);
}

void throughPP(int packs, const std::string& bill)
{
    InAppPurchase::command({"buy", bill, std::to_string(packs * yuanAPack), Global::userId, Global::shardId});
}

bool throughSdk(int packs)
{
    if (Global::flg == iosEdition) {
        const std::string product = "com.quorbine.vireoteam." + std::to_string(packs * PackCount::couponsAPack) + "card";
        InAppPurchase::command({"buy", "no", product, Global::userId, std::to_string(Global::shardId)});
        return true;
    }
    if (Global::deviceType == ios && (Global::flg == uc || Global::flg == downjoy)) {
        throughPP(packs, "no"); // the same command, without a bill
        return true;
    }
    return Global::deviceType == android && onAndroid(packs);
}

bool takesAnyAmount()
{
    return Global::flg == uc && Global::deviceType == android;
}

void ofAnyAmount()
{
    throughUC(0);
}

}
