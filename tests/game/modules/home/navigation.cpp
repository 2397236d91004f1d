#include "common/base/ModuleOf.h"
#include "home.h"
#include "modules/city/CityBack.h"

TEST_F(Home, EachEntryOpensItsModuleAndTellsItWhatToShow)
{
    struct Case {
        std::string entry, module;
        Value argument;
        std::string heard;
        double y = 0;
    };
    // An entry need not be named like its module, as SwapHall opens Swap. A plain argument is
    // passed on as the body; of a list, the first item names the message and the second is heard
    // twice.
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
    // The shop is open but covered by the ranking, so this brings it to the front; the same
    // request again closes it. The 104 is not passed on in either case, so heard stays empty.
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
    // Switched on first, so that a missing mc_task below is the module's doing.
    back().showTask(true);
    // One digit for each part in the order of the list: 110010 for Office means that logoBtn,
    // teamInfo/bar and mc_task are seen and the rest are gone.
    const auto bars = [this] {
        std::string shown;
        for (const char* const part : {"logoBtn", "teamInfo/bar", "bottomBar", "statusBar", "mc_task", "cityBack"})
            shown += seen(part) ? '1' : '0';
        return shown;
    };
    for (const auto& [module, shown] :
        {std::pair {"Office", "110010"}, {"Npc", "001000"}, {"LadderGame", "001000"}, {"FreeBuy", "000010"},
            {"Court", "100010"}}) {
        standIn(module);
        RunTime::getInstance().artLibraryMap[module] = module;
        show(module);
        EXPECT_EQ(bars(), shown) << module;
    }
    // Asking for the big module that is already open leads back to the city with all six parts.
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
    // The second request falls within the delay and must not cause a second message: none after
    // 900 ms, one after 1100.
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

TEST_F(Home, TheCityLetsTheGuideGoOnAtItsSteps)
{
    enter(6);
    const Ref<Hearing> guide = standIn("Rookie", {"go"});
    // Step 33 moves on to 38 and step 80 stays, and both let the guide go on; 45 does neither. At
    // grade 20, further down, step 80 does not call the guide either.
    for (const auto& [step, after, goes] : {std::tuple {33, 38, 1u}, {80, 80, 1u}, {45, 45, 0u}}) {
        Global::myTeamInfo->helpStep = step;
        guide->heard.clear();
        show("City");
        Loop::pass(1000);
        EXPECT_EQ(guide->heard.size(), goes) << step;
        EXPECT_EQ(RookieConst::step(), after);
    }
    Global::myTeamInfo->grade = 20;
    Global::myTeamInfo->helpStep = 80;
    show("City");
    Loop::pass(1000);
    EXPECT_EQ(guide->heard, Heard {});
}

TEST_F(Home, BuildingsAndKindsOfMatchOpenWithTheLevel)
{
    enter(1);
    const auto street = Global::centerMain->child<Container>("City")->child<city::CityBack>("cityBack")->scrollPane;
    const auto houses = [&] { return street->source().as<Container>()->at(0).as<Container>(); };
    const std::pair<const char*, int> buildings[]
        = {{"draftBtn", 6}, {"equBtn", 9}, {"swapBtn", 12}, {"rFightBtn", 13}, {"instanceBtn", 16}, {"honorPalaceBtn", 17}};
    const std::pair<const char*, int> modes[] = {{"passionGameBtn", 7}, {"groupPkBtn", 11}, {"wpGameBtn", 12},
        {"ladderGameBtn", 20}, {"arenaFightBtn", 20}, {"kxlGameBtn", 1}};
    // Each level up to 20 is tried, so a building or mode that appears one level early or late is
    // caught. The grade stays at 20 afterwards, which leaves the modes tapped below open.
    for (int level = 1; level <= 20; ++level) {
        Global::myTeamInfo->grade = level;
        tell("openBtn", {}, {}, "City");
        tell("openGameHall", {}, {}, "City");
        for (const auto& [building, from] : buildings)
            EXPECT_EQ(bool(houses()->find(building)), level >= from) << building << level;
        for (const auto& [mode, from] : modes)
            EXPECT_EQ(seen(mode), level >= from) << mode << level;
    }

    // The menu steps aside for as long as the hall is open. Only the first time the hall is told a moment later.
    for (const std::size_t atOnce : {0u, 1u}) {
        const Ref<Hearing> hall = standIn("PkHall", {"showPkTableList"});
        act({"tap passionGameBtn", "gone cityBack", "gone GameTabBtns"});
        EXPECT_EQ(hall->heard.size(), atOnce);
        act({"pass 0.5"});
        EXPECT_EQ(hall->heard.size(), 1u);
        show("City");
    }
    standIn("Npc");
    act({"tap kxlGameBtn", "gone GameTabBtns"});
}

TEST_F(Home, TheStreetTellsTheGuideWhereItStandsAndStaysThere)
{
    enter(17);
    // A function, not a kept pointer, because the city is left and shown again further down.
    const auto street
        = [] { return Global::centerMain->child<Container>("City")->child<city::CityBack>("cityBack")->scrollPane; };
    const Ref<Hearing> guide = standIn("Rookie", {"showDraft", "showRFPush", "removeEff"});
    RookieConst::rookieMask = true;
    // The position counts as well as the step: at step 80 the draft is pointed out from 300 and
    // 500 but not from 240 or 480. The last row leaves the street at 700, which the end of the
    // test relies on.
    const std::tuple<int, int, Heard> cases[] = {
        {80, 240, {"removeEff  "}},
        {80, 300, {"showDraft 755 ", "removeEff  "}},
        {80, 480, {"removeEff  "}},
        {80, 500, {"showDraft 580 ", "removeEff  "}},
        {104, 1000, {"showRFPush 735 ", "removeEff  "}},
        {81, 700, {}},
    };
    for (const auto& [step, position, heard] : cases) {
        Global::myTeamInfo->helpStep = step;
        street()->horizontalScrollPosition(position);
        act({"tap street 480 400", "pass 0.5"});
        EXPECT_EQ(std::exchange(guide->heard, {}), heard) << position;
        EXPECT_FALSE(seen("GameTabBtns") || seen("\"没有这项玩法\""));
    }
    RookieConst::rookieMask = false;
    Global::myTeamInfo->grade = 20;
    standIn("Npc");
    show("Npc");
    show("City");
    EXPECT_EQ(street()->horizontalScrollPosition(), 700);
}
