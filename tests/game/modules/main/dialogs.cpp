#include "game/modules/home.h"
#include "platform/Json.h"
#include "platform/Text.h"

TEST_F(Home, TheGuideHearsOfTheFirstLogoWhichIsFree)
{
    enter(0);
    const Ref<Hearing> guide = standIn("Rookie", {"go"});
    tell("changeTeamLogo");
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
    for (const char* const table : {"NewbieWord", "GameServicesWord"})
        for (const std::string& rest : text::split(json::write(Global::langObject[table]), "“"))
            if (const std::size_t end = rest.find("”"); end != std::string::npos) {
                EXPECT_NE(all.find('"' + rest.substr(0, end) + '"'), std::string::npos) << rest.substr(0, end);
                ++named;
            }
    EXPECT_GT(named, 0);
}
