#include "common/kit/windows/PopBox.h"
#include "common/stores/Prop.h"
#include "common/util/ObjUtil.h"
#include "game/modules/home.h"
#include "modules/main/MainConst.h"
#include "modules/main/SignMonth.h"
#include "modules/main/askToLeave.h"
#include "records/social.h"

namespace {

Ref<ServiceData> service(int type, int milliseconds)
{
    const Ref<ServiceData> made = make<ServiceData>();
    made->type = type;
    made->stopTime = ObjUtil::toInt64(std::to_string(milliseconds));
    return made;
}

std::optional<hub::SignMonth> month(const std::string& days, const std::string& weeksAndDate)
{
    DefaultData reply;
    reply.val = days;
    reply.gamedatetime = weeksAndDate;
    return hub::SignMonth::of(reply);
}

}

TEST(HomeLevels, FillTheBarAgainstTheNextThreshold)
{
    EXPECT_EQ(MainConst::expShare(1, 0), 0);
    EXPECT_DOUBLE_EQ(MainConst::expShare(10, 1125), 1125.0 / 1375);
    EXPECT_EQ(MainConst::expShare(10, 5000), 1);
    EXPECT_EQ(MainConst::expShare(50, 0), 1);
    EXPECT_EQ(MainConst::expAfter(40), 29250);
    EXPECT_EQ(MainConst::expAfter(42), 65813);
    EXPECT_EQ(MainConst::expAfter(50), 1124468);
}

TEST(HomeCalendar, LaysAMonthOutFromSunday)
{
    EXPECT_EQ(month("", "0:0:0:2025-3-1")->dayInCell(36), 31); // begins on a Saturday
    EXPECT_EQ(month("", "0:0:0:2026-2-1")->dayInCell(0), 1);
    EXPECT_EQ(month("", "0:0:0:2026-2-1")->dayInCell(28), 0);
    EXPECT_EQ(month("", "0:0:0:2100-2-1")->length, 28);
    EXPECT_EQ(month("", "0:0:0:2024-2-29")->length, 29);
    for (const char* const garbled : {"", "0:0:0", "0:0:0:2024-13-1", "0:0:0:2023-2-29"})
        EXPECT_FALSE(month("1", garbled)) << garbled;

    using enum hub::SignMonth::Reward;
    const auto fourteen = month("1:1:1:1:1:1:1:0:1:1:1:1:1:1:1", "1:0:0:2024-5-20");
    EXPECT_EQ(
        (std::array {fourteen->reward(0), fourteen->reward(1), fourteen->reward(2)}), (std::array {claimed, waits, tooEarly}));
}

TEST_F(Home, ABuffCountsTheTimeThatIsReallyLeft)
{
    enter(10);
    const Ref<ServiceData> bonus = service(301, 10'000);
    Prop::myService = {service(120, 1999), service(115, 3000), bonus, service(999, 1000)};
    tell("setServiceStatus");
    act({"not wait PrestigeStatus", "wait PowerResumeStatus"});
    for (int redraws = 0; redraws < 8; ++redraws) {
        Loop::pass(500);
        tell("setServiceStatus");
    }
    EXPECT_EQ(ObjUtil::toNumber(bonus->stopTime), 6000);
    EXPECT_EQ(Prop::myService.size(), 2u);
    act({"not wait PowerResumeStatus", "tap ActAddAttDefBtn", "see 6秒", "pass 6", "not wait ActAddAttDefBtn"});
    EXPECT_EQ(Prop::myService.size(), 1u);
}

TEST_F(Home, IconsFollowTheLevelWhenTheStripIsLaidOut)
{
    server.order("activities"); // none runs
    enter(12);
    const Ref<SysAtvData> auction = make<SysAtvData>();
    auction->sysAtvId = 1;
    Global::activityArr = {auction};
    const Ref<hub::StatusBar> bar = Global::main->add(make<hub::StatusBar>());
    bar->name = "fresh";
    Global::myTeamInfo->grade = 13;
    EXPECT_FALSE(seen("fresh/jingjiamc"));
    bar->removeIcon();
    EXPECT_TRUE(seen("fresh/jingjiamc"));
    back().levelChanged();
    EXPECT_FALSE(seen("statusBar/jingjiamc")) << "it began after the login";
    bar->addIcon("stranger", make<Clip>("ICON_PP"));
    bar->removeIcon("jingjiamc");
    EXPECT_FALSE(seen("fresh/jingjiamc") || seen("fresh/stranger"));
}

TEST_F(Home, TheMatchButtonNamesTheKindAndGoesWithTheBars)
{
    enter(10);
    Global::isPkNow = true;
    for (const auto& [kind, caption] : {std::pair {1, "联盟战"}, {5, "杯赛"}, {21, "比赛"}}) {
        Global::pkType = kind;
        back().statusBar->setPkBtnStatus();
        act({"count PkStatusBar 1", (std::string("read PkStatusBar ") + caption).c_str()});
    }
    tell("hidePart", Value::emptyTable());
    EXPECT_FALSE(seen("PkStatusBar"));
    back().statusBar->setPkBtnStatus();
    EXPECT_FALSE(seen("PkStatusBar"));
    show("City");
    EXPECT_TRUE(seen("PkStatusBar"));
    Global::isPkNow = false;
    back().statusBar->setPkBtnStatus();
    EXPECT_FALSE(seen("PkStatusBar"));
}

TEST_F(Home, TheWayOutIsThatOfTheChannel)
{
    enter(10);
    const std::tuple<int, int, const char*> cases[] = {{2, 2, "退出游戏"}, {5, 2, "退出游戏"}, {5, 1, "确定"}, {8, 2, "注销帐号"},
        {18, 2, "退出游戏"}, {13, 2, "确定"}, {11, 2, "返回登录"}};
    for (const auto& [channel, device, caption] : cases) {
        Global::flg = channel;
        Global::deviceType = device;
        PopBox::closeAll();
        hub::askToLeave();
        EXPECT_TRUE(seen(std::string("PopBox/\"") + caption + "\"")) << channel;
    }
    Global::_360AuthCode = "code";
    act({"tap \"返回登录\"", "wait loginBack"});
    EXPECT_EQ(Global::_360AuthCode, "");
    EXPECT_TRUE(std::exchange(EngineMediator::accChange, false));
}
