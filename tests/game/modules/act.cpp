#include "common/stores/Prop.h"
#include "common/util/ObjUtil.h"
#include "engine/channels/ShareTool.h"
#include "game/modules/events.h"
#include "modules/act/rewardTiers.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "records/club.h"
#include "standin.h"

TEST_F(Events, OtherLanguagesHaveTheirOwnFirstGiftsAndKeepTheStartButton)
{
    Global::lang = "zh-tw";
    server.order("login-days 1");
    EngineInter::openPanel("ActiveInfo");
    act({"wait Act_Luck", "not wait Act_FirstPay", "tap Act_Luck", "tap startBtn", "pass 9", "not wait backBtn", "tap startBtn",
        "see 次数用完了"});
    show("showFirstPay");
    act({"read ActFirstPayPanel/tier0 90～299"});
}

TEST_F(Events, TheServerGivesWhatThePanelsPromise)
{
    const struct {
        const char *activity, *deed;
        int times, item, gained;
    } cases[] = {{"20", "recharge", 100, 104, 3}, {"30", "spendCoupons", 200, 104, 1}, {"42", "spendCoupons", 200, 131, 4},
        {"18", "strengthenTo5", 1, 128, 2}, {"19", "strengthenTo8", 1, 111, 5}, {"204", "playMatch", 4, 104, 2}};
    for (const auto& one : cases) {
        server.order(std::string("activities ") + one.activity);
        const int before = club.owns(one.item);
        club.did(one.deed, one.times);
        club.did(one.deed, one.times);
        EXPECT_EQ(club.owns(one.item) - before, one.gained) << one.activity;
    }
}

TEST_F(Events, EveryPromisedPrizeExistsAndIsGivenOnce)
{
    for (const act::Tiers& tiers : {act::chargeTiers, act::bigChargeTiers, act::consumeTiers, act::dayConsumeTiers1,
             act::dayConsumeTiers2, act::firstPayTiers, act::firstPayTiersAbroad, act::strongTiers1, act::strongTiers2})
        for (const act::Tier& tier : tiers)
            for (const std::string& entry : text::split(tier.items, ","))
                EXPECT_TRUE(Prop::getProp(text::toInt(entry))) << entry;
    server.order("activities 32");
    const int before = club.owns(107);
    for (const int amount : {60, 60, 60})
        club.did("recharge", amount);
    EXPECT_EQ(club.owns(107) - before, 4);
}

TEST_F(Events, ABlessingAddsAnHourOnceAlsoToALongBonus)
{
    const Ref<ServiceData> bonus = make<ServiceData>();
    bonus->type = 300;
    bonus->stopTime = ObjUtil::toInt64("4294000000");
    Prop::myService.push(bonus);
    show("showGameEnd");
    server.order("twice 1138");
    act({"tap bless1/btnTxt", "see 领取成功"});
    EXPECT_NEAR(ObjUtil::toNumber(bonus->stopTime), 4'297'600'000, 5000);
}

TEST_F(Events, AYellIsCheckedAndMayBeRepeatedAfterSilence)
{
    show("showThankDay");
    act({"fill tname 五号线", "fill yellCon 你是Admin", "tap yellBtn", "see 非法字符", "read yellCon 你是Admin"});
    EXPECT_FALSE(wasAsked(Service::SINGLE_BLESS));
    server.order("silent 1032");
    act({"fill yellCon 加油", "tap yellBtn", "pass 6"});
    server.behave();
    act({"tap yellBtn", "see 祝福已经送到"});

    const int hearts = club.owns(160);
    server.order("next-day");
    EXPECT_EQ(club.owns(160), hearts + 1) << "the fifth of the day";
}

TEST_F(Events, GiftsThatTheServerStartsAreTold)
{
    show("showShop");
    const auto push = [this](int service, const char* result) { server.push(service, {"DefaultData", {{"val", result}}}); };
    push(Service::ACT_STORNGREWARD, "0");
    act({"see 经理，领取成功"});
    push(Service::SINGLE_CARD_CHANGE, "0");
    act({"see 兑换成功"});
    push(Service::HALLOWEEN_GET_GIFT, "123101");
    act({"see 已经结束", "pass 1"});
    EXPECT_TRUE(wasAsked(Service::HALLOWEEN_INFO));
}

TEST_F(Events, TheCarnivalSharesWhereItHasNotYet)
{
    const Ref<StandIn> extension = StandIn::provide("com.share.ane");
    Global::deviceType = 2;
    show("showCarnival");
    ShareTool::getInstance().onStatus(ShareToolEvent::GetSupportType_Complete, "weixin|sinaweibo");
    ShareTool::getInstance().onStatus(ShareToolEvent::GetInfo_Success, R"({"data": ["weixin"]})");
    act({"read txt_tips (微信已分享，新浪微博未分享)", "tap shareBtn"});
    const Value shared = json::read(extension->calls.back().substr(std::string_view(ShareToolFunc::Share).size()));
    EXPECT_EQ(shared[2].text() + " " + shared[7].text(), "204 sinaweibo");
    ShareTool::getInstance().onStatus(ShareToolEvent::Share_Complete, "");
    EXPECT_TRUE(extension->calls.back().starts_with(ShareToolFunc::GetInfo));
}

TEST_F(Events, ALotCountsDownWhateverItsSign)
{
    show("showCarnival");
    act({"tap mc_btn2", "read mc_propItem_0 正在竞拍"});
    server.order("lot-outbid 0");
    const auto push = [this](int pid, double left) {
        server.push(Service::Auction_Current,
            {"BidPropsData", {{"pid", pid}, {"propsId", 99999}, {"propsType", 1}, {"status", 1}, {"lastTime", left}}});
    };
    push(1, 125'000);
    push(2, 7'200'000);
    push(3, -5500);
    push(77, 1000);
    const long before = timesAsked(Service::Auction_Info);
    act({"read mc_propItem_0 02分04秒", "read mc_propItem_1 1小时以上", "pass 3"});
    EXPECT_EQ(timesAsked(Service::Auction_Info), before);
    act({"pass 1.5"});
    EXPECT_EQ(timesAsked(Service::Auction_Info), before + 1);
}
