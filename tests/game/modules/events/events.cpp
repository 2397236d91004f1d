#include "common/stores/Prop.h"
#include "common/util/ObjUtil.h"
#include "engine/channels/ShareTool.h"
#include "engine/channels/StoreChannel.h"
#include "game/modules/road.h"
#include "modules/act/rewardTiers.h"
#include "modules/activeInfo/todos.h"
#include "modules/luck/ring.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "records/club.h"
#include "records/hotNumbers.h"
#include "standin.h"

namespace {

class Events : public OnTheRoad {
protected:
    Events()
    {
        // Has to come before arrive, so that the club logs in with the events already running.
        server.order("activities all");
        club = arrive(25);
    }
    // The language is global and would otherwise carry over into the next test.
    ~Events() override { Global::lang = "zh-cn"; }
    void show(const char* notification)
    {
        // The panel has to be open first, or there would be nobody to hear the notification.
        EngineInter::openPanel("Act");
        tell("Act", notification);
        Loop::settle();
    }
    long timesAsked(int service) { return std::ranges::count(server.asked, service, &PracticeServer::Asked::service); }

    practice::Club club;
};

std::vector<activeInfo::Todo> tipsFor(int id, int count, int most = 3)
{
    const Ref<HotNumData> tip = make<HotNumData>();
    tip->id = id;
    tip->curr = count;
    tip->max = most;
    // The tips are read from a table keyed by the id as text, so a single record is wrapped in
    // one.
    Value store = Value::emptyTable();
    store.set(std::to_string(id), tip);
    return activeInfo::quickTipsOf(store);
}

}

TEST(EventsRing, TheLightStopsOnThePrize)
{
    for (int cell = 0; cell < luck::ringCells; ++cell) {
        const auto phases = luck::phasesTo(cell);
        // One cell further is one step more: cell 0 takes 73 steps and cell 5 takes 78.
        EXPECT_EQ(phases[0].steps + phases[1].steps + phases[2].steps, 73 + cell);
        // The remainder closes the ring, so the last cell must lie as close to the first as any
        // other two neighbours.
        const Point here = luck::placeOf(cell), next = luck::placeOf((cell + 1) % luck::ringCells);
        EXPECT_EQ(std::abs(here.x - next.x) + std::abs(here.y - next.y), 62) << cell;
    }
    // Of two equal prizes the first cell wins. A prize that is not on the ring falls to cell 11.
    EXPECT_EQ(luck::cellOf({5, 7, 7}, 7), 1);
    EXPECT_EQ(luck::cellOf({5, 7}, 9), 11);
    EXPECT_EQ(luck::cellOf({}, 9), 11);
}

TEST_F(Events, TheHubListsWhatTheLevelAllows)
{
    // Tries ids 0 to 14 at one level and keeps those that give a to-do. A target of 0 leaves none.
    const auto listed = [](int level, int target = 1) {
        Global::myTeamInfo->grade = level;
        std::vector<int> ids;
        for (int id = 0; id <= 14; ++id) {
            const Ref<ActivityInfoData> task = make<ActivityInfoData>();
            task->activityId = id;
            task->maxNum = target;
            if (activeInfo::todoOf(*task))
                ids.push_back(id);
        }
        return ids;
    };
    EXPECT_EQ(listed(9), (std::vector {2, 3, 7}));
    // listed leaves its level behind in Global::myTeamInfo: 9 for this check, 13 for the counters
    // below.
    EXPECT_TRUE(tipsFor(7, 0).empty() && tipsFor(1, 0).empty() && tipsFor(21, 0).empty());
    EXPECT_EQ(listed(13), (std::vector {1, 2, 3, 4, 7, 13}));
    EXPECT_TRUE(listed(13, 0).empty());

    // Id 6 runs through three stages on one count: 2 starts the stage of five and 8 the stage of
    // ten, so 13 reads 13 - 8 = 5 of 10. The text searched for includes the colour, so a wrong
    // colour fails as well.
    const struct {
        int id, count;
        const char* shown;
    } counters[] = {{6, 1, "00ff00'>（1/2）"}, {6, 2, "00ff00'>（0/5）"}, {6, 7, "ff0000'>（5/5）"}, {6, 8, "00ff00'>（0/10）"},
        {6, 13, "ff0000'>（5/10）"}, {7, 2, "00ff00'>（2/3）"}, {7, 3, "ff0000'>（3/3）"}, {5, 3, "00ff00'>（3/3）"}};
    for (const auto& one : counters)
        EXPECT_NE(tipsFor(one.id, one.count).at(0).label.find(one.shown), std::string::npos) << one.shown;
    EXPECT_TRUE(tipsFor(6, 17).empty());
}

TEST_F(Events, TheHubShowsAPictureWhenTheLanguageFileSaysSo)
{
    // words shares its table with Global::langObject, so the panel sees the changes, and they are
    // taken back at the end for the tests that follow.
    Value words = Global::langObject["ActiveInfoWord"];
    words.set("flag", "1");
    words.set("imgUrl", "images/sec/sec3/1.png");
    EngineInter::openPanel("ActiveInfo");
    act({"wait ActiveUpdateMC", "pass 1", "not wait QuickPane", "not see 今天还可以做"});
    words.set("flag", "0");
    words.set("imgUrl", "");
}

TEST_F(Events, ADrawThatIsClosedMidwayGivesTheInputBack)
{
    EngineInter::openPanel("Luck");
    act({"wait prop23", "tap startBtn", "pass 1"});
    // Closed one second into the draw. The next tap proves that input works again, and the 7
    // seconds after it give a forgotten timer the chance to ask for the prize.
    EngineInter::closeModule("Luck");
    act({"tap activeEntryMc", "pass 7"});
    EXPECT_FALSE(wasAsked(Service::GETLUCKPROP));
}

TEST_F(Events, ADrawWhoseAnswerIsLostIsNotShownAgain)
{
    server.order("lucky 164");
    EngineInter::openPanel("Luck");
    server.order("late 633");
    act({"wait prop23", "tap startBtn", "pass 7"});
    server.order("lucky 117");
    act({"pass 4", "tap startBtn", "read Luck/countTxt 1/2", "tap startBtn", "pass 7", "read Luck/nameTxt 资金卡"});
    // Three taps on startBtn, but two requests: one tap does not draw. The name read last belongs
    // to the second order, so the late answer has not brought back the earlier prize.
    EXPECT_EQ(timesAsked(Service::GETLUCKPROP), 2);
}

TEST_F(Events, TheSecondChannelSharesWhatWasDrawn)
{
    const Ref<StandIn> store = StandIn::provide("InAppPurchase");
    Global::flg = 2;
    Global::deviceType = 1;
    const Ref<StoreChannel> channel = StoreChannel::ofThisBuild();
    // The channel registered at the start has the same name and must leave before the new one can
    // take its place.
    Global::facade->removeMediator(channel->name);
    Global::facade->registerMediator(channel);
    server.order("lucky 164");
    EngineInter::openPanel("Luck");
    act({"wait prop23", "not wait shareBtn", "tap startBtn", "pass 7", "tap startBtn", "pass 9", "wait backBtn", "tap shareBtn"});
    // Stops here when nothing was called, since back() on an empty list is undefined.
    ASSERT_FALSE(store->calls.empty());
    EXPECT_NE(store->calls.back().find("抽到了体力恢复大礼包,"), std::string::npos) << store->calls.back();
}

TEST_F(Events, OtherLanguagesHaveTheirOwnFirstGiftsAndKeepTheStartButton)
{
    // Set before the panel opens, as the panel is built for the language of that moment.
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
        // gained is the yield of both runs together: recharging 100 twice brings 3 of item 104 in
        // all.
        int times, item, gained;
    } cases[] = {{"20", "recharge", 100, 104, 3}, {"30", "spendCoupons", 200, 104, 1}, {"42", "spendCoupons", 200, 131, 4},
        {"18", "strengthenTo5", 1, 128, 2}, {"19", "strengthenTo8", 1, 111, 5}, {"204", "playMatch", 4, 104, 2}};
    for (const auto& one : cases) {
        server.order(std::string("activities ") + one.activity);
        // Counted after the order, so that goods which come with the switch itself are left out.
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
    // The three amounts make 180 in all, and item 107 grows by 4 over the whole run, not with each
    // payment.
    EXPECT_EQ(club.owns(107) - before, 4);
}

TEST_F(Events, ABlessingAddsAnHourOnceAlsoToALongBonus)
{
    const Ref<ServiceData> bonus = make<ServiceData>();
    bonus->type = 300;
    // In milliseconds and just below 2^32, so the added hour of 3,600,000 passes the 32-bit limit.
    // The answer comes twice, yet the end must move by one hour.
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
    // The refused text stays in its field to be corrected, and nothing is sent.
    act({"fill tname 五号线", "fill yellCon 你是Admin", "tap yellBtn", "see 非法字符", "read yellCon 你是Admin"});
    EXPECT_FALSE(wasAsked(Service::SINGLE_BLESS));
    server.order("silent 1032");
    // The 6 seconds let the unanswered request run out; after that the button has to work again.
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
    // Pushes a result that no tap asked for; the panel must tell of it all the same.
    const auto push = [this](int service, const char* result) { server.push(service, {"DefaultData", {{"val", result}}}); };
    push(Service::ACT_STORNGREWARD, "0");
    act({"see 经理，领取成功"});
    push(Service::SINGLE_CARD_CHANGE, "0");
    act({"see 兑换成功"});
    push(Service::HALLOWEEN_GET_GIFT, "123101");
    act({"see 已经结束", "pass 1"});
    // An exchange that comes too late also makes the panel fetch the state of the event anew.
    EXPECT_TRUE(wasAsked(Service::HALLOWEEN_INFO));
}

TEST_F(Events, TheCarnivalSharesWhereItHasNotYet)
{
    const Ref<StandIn> extension = StandIn::provide("com.share.ane");
    Global::deviceType = 2;
    show("showCarnival");
    // The first status names the channels there are and the second those already used. What
    // remains, sinaweibo, is the one the tap must share to.
    ShareTool::getInstance().onStatus(ShareToolEvent::GetSupportType_Complete, "weixin|sinaweibo");
    ShareTool::getInstance().onStatus(ShareToolEvent::GetInfo_Success, R"({"data": ["weixin"]})");
    act({"read txt_tips (微信已分享，新浪微博未分享)", "tap shareBtn"});
    // A recorded call is the function's name followed by JSON, so the name is cut off before
    // reading.
    const Value shared = json::read(extension->calls.back().substr(std::string_view(ShareToolFunc::Share).size()));
    EXPECT_EQ(shared[2].text() + " " + shared[7].text(), "204 sinaweibo");
    ShareTool::getInstance().onStatus(ShareToolEvent::Share_Complete, "");
    // A finished share asks again which channels are used, so the text can follow.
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
    // Times are in milliseconds: 125,000 is 2:05 and reads 02分04秒 one tick later, while two hours
    // read as more than one. A negative time counts by its size, so -5500 runs out after 5.5
    // seconds.
    push(1, 125'000);
    push(2, 7'200'000);
    push(3, -5500);
    // No lot has this pid. Its one second ends within the 3 seconds passed below, and the
    // unchanged count shows that it is ignored.
    push(77, 1000);
    const long before = timesAsked(Service::Auction_Info);
    act({"read mc_propItem_0 02分04秒", "read mc_propItem_1 1小时以上", "pass 3"});
    EXPECT_EQ(timesAsked(Service::Auction_Info), before);
    act({"pass 1.5"});
    EXPECT_EQ(timesAsked(Service::Auction_Info), before + 1);
}
