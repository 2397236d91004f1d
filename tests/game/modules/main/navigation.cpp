#include "common/base/ModuleOf.h"
#include "game/modules/home.h"

TEST_F(Home, EachEntryOpensItsModuleAndTellsItWhatToShow)
{
    struct Case {
        std::string entry, module;
        Value argument;
        std::string heard;
        double y = 0;
    };
    const Case cases[] = {
        {"PkHall", "PkHall", {}, "showPkTableList  "},
        {"SwapHall", "Swap", {}, "showNewSwapHall  "},
        {"Draft", "Draft", {}, "openDraftHouse  "},
        {"Collect", "CollectPlayers", {}, "showTeamCard  "},
        {"League", "League", {}, "showLeagueList  "},
        {"Shop", "Shop", 104, "findProp 104 ", 75},
        {"Scouts", "Scouts", {}, "viewMyScout  "},
        {"Honor", "Honor", 9001, "showTeam 9001 "},
        {"GameData", "GameData", {}, "viewTodayFixture  "},
        {"RankTop", "RankTop", List<Value> {"viewTeamRank"}, "viewTeamRank  "},
        {"RankTop", "RankTop", List<Value> {"viewPlayerRank", "陆"}, "viewPlayerRank 陆 陆"},
    };
    enter(25);
    for (const Case& one : cases) {
        const Ref<Hearing> module = standIn(one.module, {one.heard.substr(0, one.heard.find(' '))});
        show(one.entry, one.argument);
        EXPECT_EQ(module->parent(), Global::main.get()) << one.entry;
        EXPECT_EQ(module->y(), one.y) << one.entry;
        EXPECT_EQ(module->heard, Heard {one.heard}) << one.entry;
    }
}

TEST_F(Home, ASecondTapClosesAPanelOnTopAndFetchesOneThatIsCovered)
{
    enter(25);
    const Ref<Hearing> shop = standIn("Shop", {"findProp"}), ranks = standIn("RankTop");
    show("Shop");
    show("RankTop");
    show("RankTop");
    show("Shop", 104);
    EXPECT_TRUE(ranks->stage());
    EXPECT_EQ(Global::main->indexOf(shop.get()), Global::main->count() - 1);
    show("Shop", 104);
    EXPECT_FALSE(EngineInter::checkModule("Shop"));
    EXPECT_EQ(shop->heard, Heard {});
}

TEST_F(Home, BigModulesTakeTheCitysPlaceWithTheirOwnBars)
{
    enter(25);
    back().showTask(true);
    const auto bars = [this] {
        std::string shown;
        for (const char* const part : {"logoBtn", "teamInfo/bar", "bottomBar", "statusBar", "mc_task", "cityBack"})
            shown += seen(part) ? '1' : '0';
        return shown;
    };
    for (const auto& [module, shown] : {std::pair {"Office", "110010"}, {"Npc", "001000"}, {"LadderGame", "001000"},
             {"FreeBuy", "000010"}, {"Court", "100010"}}) {
        standIn(module);
        RunTime::getInstance().artLibraryMap[module] = module;
        show(module);
        EXPECT_EQ(bars(), shown) << module;
    }
    show("Court");
    EXPECT_EQ(bars(), "111111");
    act({"tap logoBtn", "pass 0.3", "wait topBar"});
}

TEST_F(Home, AModuleThatThisClientLacksIsToldAndTheCityStays)
{
    enter(25);
    ASSERT_FALSE(moduleExists("CupGame"));
    show("CupGame");
    act({"see 没有这项玩法", "wait cityBack", "wait bottomBar"});
    EXPECT_EQ(EngineInter::curBigModule, "City");
}

TEST_F(Home, TheTournamentHallIsAskedLateOnlyTheFirstTime)
{
    enter(25);
    Ref<Hearing> hall = standIn("WpGame", {"initWpGameHall"});
    show("WpGame");
    show("WpGame");
    Loop::pass(900);
    EXPECT_EQ(hall->heard.size(), 0u);
    Loop::pass(200);
    EXPECT_EQ(hall->heard.size(), 1u);
    show("City");
    hall = standIn("WpGame", {"initWpGameHall"});
    show("WpGame");
    EXPECT_EQ(hall->heard.size(), 1u);
}
