/*
 * Opens the settings, taps two of them and saves, then checks the club's record, the device's
 * cookie, the court and the closed window.
 */
#include "common/util/Cookie.h"
#include "game/modules/home.h"

TEST_F(Home, SavingWritesTheTenSettingsAndActsAtOnce)
{
    enter(10);
    const Ref<Hearing> court = standIn("Court", {"flushLineup"});
    // s10 must not be among the saved keys, and s11 goes in as 1 but comes out as 0.
    Global::myTeamInfo->config = R"({"s10":1,"s11":1})";
    Global::yuanVersion["en"].set("courtBack", "other");
    make<Cookie>(4)->putCookies("courtBack", "kept");
    show("GameManage");
    act({"not wait GameConfig_11/hook", "tap GameConfig_3", "tap GameConfig_6", "tap saveSettingBtnTxt"});
    Loop::settle();
    EXPECT_EQ(club.team()["config"].text(), R"({"s1":1,"s2":1,"s3":1,"s4":1,"s5":1,"s6":0,"s7":1,"s8":1,"s9":1,"s11":0})");
    EXPECT_FALSE(make<Cookie>(4)->isCookieExist("courtBack"));
    EXPECT_EQ(court->heard.size(), 1u);
    EXPECT_FALSE(EngineInter::checkModule("GameManage"));
}
