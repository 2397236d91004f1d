#include "game/modules/home.h"
#include "modules/city/CityBack.h"

TEST_F(Home, TheGuideHearsThatTheCityShowsBelowLevel20)
{
    enter(19);
    const Ref<Hearing> guide = standIn("Rookie", {"cityShows"});
    show("City");
    // heard is not emptied between the two shows, so a count that stays at 1 proves that level 20
    // added nothing.
    EXPECT_EQ(guide->heard.size(), 1u);
    Global::myTeamInfo->grade = 20;
    show("City");
    EXPECT_EQ(guide->heard.size(), 1u);
}

TEST_F(Home, BuildingsAndKindsOfMatchOpenWithTheLevel)
{
    enter(1);
    const auto street = Global::centerMain->child<Container>("City")->child<city::CityBack>("cityBack")->scrollPane;
    const auto houses = [&] { return street->source().as<Container>()->at(0).as<Container>(); };
    // The number is the first level at which the button is there: draftBtn must be missing at 1 to
    // 5 and present from 6 on.
    const std::pair<const char*, int> buildings[]
        = {{"draftBtn", 6}, {"equBtn", 9}, {"swapBtn", 12}, {"rFightBtn", 13}, {"instanceBtn", 16}, {"honorPalaceBtn", 17}};
    const std::pair<const char*, int> modes[] = {{"passionGameBtn", 7}, {"groupPkBtn", 11}, {"wpGameBtn", 12},
        {"ladderGameBtn", 20}, {"arenaFightBtn", 20}, {"kxlGameBtn", 1}};
    for (int level = 1; level <= 20; ++level) {
        // Set before the two messages, so that whatever they redraw sees the new level.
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
        // Exactly 1 in both rounds: the first catches up from 0, the second must not be told
        // twice.
        EXPECT_EQ(hall->heard.size(), 1u);
        show("City");
    }
    standIn("Npc");
    act({"tap kxlGameBtn", "gone GameTabBtns"});
}

TEST_F(Home, TheStreetTellsTheGuideWhereItStandsAndStaysThere)
{
    enter(17);
    // Looked up at each call, because the last check reads the position after the city was left
    // and shown again.
    const auto street
        = [] { return Global::centerMain->child<Container>("City")->child<city::CityBack>("cityBack")->scrollPane; };
    const Ref<Hearing> guide = standIn("Rookie", {"showDraft", "showRFPush", "removeEff"});
    // A static flag that outlives the fixture, hence the reset further down.
    RookieConst::rookieMask = true;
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
        // The exchange empties the list, so a row is compared with its own messages alone, in
        // their order.
        EXPECT_EQ(std::exchange(guide->heard, {}), heard) << position;
        EXPECT_FALSE(seen("GameTabBtns") || seen("\"没有这项玩法\""));
    }
    RookieConst::rookieMask = false;
    Global::myTeamInfo->grade = 20;
    standIn("Npc");
    show("Npc");
    show("City");
    // 700 is the position set by the last row; it has to survive the visit to Npc.
    EXPECT_EQ(street()->horizontalScrollPosition(), 700);
}
