#include "common/util/Cookie.h"
#include "home.h"
#include "platform/Json.h"
#include "platform/Text.h"

TEST_F(Home, SavingWritesTheTenSettingsAndActsAtOnce)
{
    enter(10);
    const Ref<Hearing> court = standIn("Court", {"flushLineup"});
    Global::myTeamInfo->config = R"({"s10":1,"s11":1})";
    Global::yuanVersion["en"].set("courtBack", "other");
    make<Cookie>(4)->putCookies("courtBack", "kept");
    show("GameManage");
    act({"not wait GameConfig_11/hook", "tap GameConfig_3", "tap GameConfig_6", "tap saveSettingBtnTxt"});
    // The save has to reach the server before its record is read.
    Loop::settle();
    EXPECT_EQ(club.team()["config"].text(), R"({"s1":1,"s2":1,"s3":1,"s4":1,"s5":1,"s6":0,"s7":1,"s8":1,"s9":1,"s11":0})");
    EXPECT_FALSE(make<Cookie>(4)->isCookieExist("courtBack"));
    EXPECT_EQ(court->heard.size(), 1u);
    EXPECT_FALSE(EngineInter::checkModule("GameManage"));
}

TEST_F(Home, TheGuideHearsOfTheFirstLogoWhichIsFree)
{
    enter(0);
    const Ref<Hearing> guide = standIn("Rookie", {"go"});
    tell("changeTeamLogo");
    // A second request while the window is open must not add another one. Closing it without a
    // choice already sends the first go.
    tell("changeTeamLogo");
    act({"count ChangeTeamLogoMc 1", "tap btn_close"});
    tell("changeTeamLogo");
    act({"tap Logo_102", "tap okBtnTxt", "gone ChangeTeamLogoMc"});
    EXPECT_EQ(guide->heard.size(), 2u) << "once for closing, once for choosing";
    EXPECT_EQ(Global::myTeamInfo->teamLogo, "102");
}

TEST_F(Home, TheGuideClosesEveryWindowButNotTheCity)
{
    enter(10);
    for (const char* const entry : {"Newbie", "GameServices", "GameManage"})
        show(entry);
    tell("showActivityCodeMC");
    tell("openGameHall", {}, {}, "City");
    tell("closeAllBaseMc");
    act({"not wait btn_close", "wait cityBack", "wait bottomBar"});
    EXPECT_FALSE(EngineInter::checkModule("Newbie") || EngineInter::checkModule("GameServices"));
}

// What the help puts in quotes is the caption of something in the game.
TEST_F(Home, TheHelpNamesRealButtons)
{
    enter(10);
    const std::string all = json::write(Global::langObject);
    int named = 0;
    // The whole word table is searched for the caption in straight quotes, so it must be a
    // complete text by itself: “确定” in the help needs "确定" somewhere. The help's own curly quotes
    // cannot match.
    for (const char* const table : {"NewbieWord", "GameServicesWord"})
        for (const std::string& rest : text::split(json::write(Global::langObject[table]), "“"))
            if (const std::size_t end = rest.find("”"); end != std::string::npos) {
                EXPECT_NE(all.find('"' + rest.substr(0, end) + '"'), std::string::npos) << rest.substr(0, end);
                ++named;
            }
    // With no quoted caption at all the loop would pass without having checked anything.
    EXPECT_GT(named, 0);
}

TEST_F(Home, CustomerServiceSkipsQuestion34)
{
    enter(10);
    Global::langObject["GameServicesWord"].set("quesNum", "40");
    show("GameServices");
    const auto list = Script(client->stage, std::cout).get("questions").as<TouchScrollPane>()->source().as<Container>();
    EXPECT_EQ(list->count(), 39);
    EXPECT_EQ(list->at(33)->name, "question35");
}
