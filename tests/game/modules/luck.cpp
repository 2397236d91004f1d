#include "engine/channels/StoreChannel.h"
#include "game/modules/events.h"
#include "modules/luck/ring.h"
#include "standin.h"

TEST(LuckyRing, TheLightStopsOnThePrize)
{
    for (int cell = 0; cell < luck::ringCells; ++cell) {
        const auto phases = luck::phasesTo(cell);
        EXPECT_EQ(phases[0].steps + phases[1].steps + phases[2].steps, 73 + cell);
        const Point here = luck::placeOf(cell), next = luck::placeOf((cell + 1) % luck::ringCells);
        EXPECT_EQ(std::abs(here.x - next.x) + std::abs(here.y - next.y), 62) << cell;
    }
    EXPECT_EQ(luck::cellOf({5, 7, 7}, 7), 1);
    EXPECT_EQ(luck::cellOf({5, 7}, 9), 11);
    EXPECT_EQ(luck::cellOf({}, 9), 11);
}

TEST_F(Events, ADrawThatIsClosedMidwayGivesTheInputBack)
{
    EngineInter::openPanel("Luck");
    act({"wait prop23", "tap startBtn", "pass 1"});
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
    EXPECT_EQ(timesAsked(Service::GETLUCKPROP), 2);
}

TEST_F(Events, TheSecondChannelSharesWhatWasDrawn)
{
    const Ref<StandIn> store = StandIn::provide("InAppPurchase");
    Global::flg = 2;
    Global::deviceType = 1;
    const Ref<StoreChannel> channel = StoreChannel::ofThisBuild();
    Global::facade->removeMediator(channel->name);
    Global::facade->registerMediator(channel);
    server.order("lucky 164");
    EngineInter::openPanel("Luck");
    act({"wait prop23", "not wait shareBtn", "tap startBtn", "pass 7", "tap startBtn", "pass 9", "wait backBtn", "tap shareBtn"});
    ASSERT_FALSE(store->calls.empty());
    EXPECT_NE(store->calls.back().find("抽到了体力恢复大礼包,"), std::string::npos) << store->calls.back();
}
