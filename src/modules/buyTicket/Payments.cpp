/*
 * Turns a number of packs into the payment call of the current channel. The App Store gets a
 * product and a quantity, PP and the iOS channels a command to the purchase extension, and the
 * Android channels a call to their own SDK with the sum in the unit and order each one takes. No
 * function here waits for a result; throughSdk only tells whether a route was found.
 */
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

constexpr int yuanAPack = 6, fenAPack = 600;

void throughUC(int yuan)
{
    tell("Engine", "buyTicketForUC", std::to_string(yuan), std::to_string(yuan));
}

bool onAndroid(int packs)
{
    // Three packs are 18 yuan or 1800 fen; each case below passes the unit its SDK is given, so
    // the two must not be swapped.
    const int yuan = packs * yuanAPack, fen = packs * fenAPack;
    const std::string& user = Global::userId;
    // The order number is the clock's whole part, made anew for each call.
    const std::string shard = std::to_string(Global::shardId), order = text::ofNumber(std::floor(Clock::date()));
    switch (Global::flg) {
    case channel::uc:
        throughUC(yuan);
        break;
    case channel::downjoy:
        DownJoyPlatform().call("pay", {yuan, Global::shardId, user, "球券"});
        break;
    case channel::wandoujia:
        WandoujiaPlatform().call("doPay",
            {"澜星队", std::to_string(packs * PackCount::couponsAPack) + "球券", fen, shard, shard + "," + user,
                Global::_wdjUID});
        break;
    case channel::qihoo360:
        Commplatform360().call("pay",
            {"60", "球券", "篮球澜星队", Global::myTeamInfo->teamName, user, std::to_string(fen),
                Global::web + "/api360/callback", order + user + shard, Global::_360qihooId, Global::_360Token, shard});
        break;
    case channel::xiaomi:
        XiaoMiPlatform().call("miPay", {yuan, shard, order, Global::xiaomiUID});
        break;
    case channel::muMaYi:
        MuMaYiPlatform().call("pay", {std::to_string(yuan), shard, user, "球券"});
        break;
    case channel::zen365:
        Zen365youPlatform().call("pay", {std::to_string(yuan), shard});
        break;
    case channel::baidu:
        BaiDuPlatform().call("pay", {std::to_string(fen), shard});
        break;
    default:
        // A channel without a case starts no payment, and the caller then leaves its buttons and
        // status alone.
        return false;
    }
    return true;
}

}

void throughAppStore(int packs)
{
    // From ten packs on PackCount gives whole tens only, so the division loses nothing: 30 packs
    // are three of TEN_PACKS.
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
    if (Global::flg == channel::iosEdition) {
        // The product is named by its coupons, not its packs: two packs end in "120card".
        const std::string product = "com.quorbine.vireoteam." + std::to_string(packs * PackCount::couponsAPack) + "card";
        InAppPurchase::command({"buy", "no", product, Global::userId, std::to_string(Global::shardId)});
        return true;
    }
    if (Global::deviceType == device::ios && (Global::flg == channel::uc || Global::flg == channel::downjoy)) {
        throughPP(packs, "no"); // the same command, without a bill
        return true;
    }
    // The device is tested first, so onAndroid never runs on another one.
    return Global::deviceType == device::android && onAndroid(packs);
}

bool takesAnyAmount()
{
    return Global::flg == channel::uc && Global::deviceType == device::android;
}

void ofAnyAmount()
{
    // Zero stands in for the sum, as no number of packs was chosen.
    throughUC(0);
}

}
