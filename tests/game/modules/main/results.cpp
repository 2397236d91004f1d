// What the hub hands on to the modules of the competitions.
#include "game/modules/home.h"

TEST_F(Home, AResultOpensTheModuleThatShowsIt)
{
    struct Case {
        const char *push, *button, *module, *told;
    };
    const Case cases[] = {
        {R"(906 DefaultData {"val": "0"})", "", "Duplicate", "extremePK"},
        {R"(1048 DefaultData {"val": "0"})", "", "FamousPK", "gameWin"},
        {R"(558 PKGroupStopData {"rank": 3, "gift": 0})", "", "WpGame", "openWpGameWait"},
        {R"(688 DefaultData {"val": "1"})", "确定", "ArenaFight", "arenaChange"},
        {R"(1531 StarFansSupportMain {"curTime": "0"})", "立即参与", "FansSupportFight", "init"},
    };
    enter(20);
    for (const Case& one : cases) {
        SCOPED_TRACE(one.push);
        const Ref<Hearing> module = standIn(one.module, {one.told});
        server.order(std::string("push ") + one.push);
        Loop::pass(4100);
        // An empty button marks a push that opens its module unasked; the last two rows wait until
        // the player agrees in a box.
        if (*one.button)
            act({("tap \"" + std::string(one.button) + "\"").c_str()});
        EXPECT_TRUE(module->stage());
        EXPECT_EQ(module->heard.size(), 1u);
        EngineInter::closeModule(one.module);
    }
}

// The same push goes out twice and only VireoRankFightOpen differs, so that flag alone decides
// whether the offer appears.
TEST_F(Home, ARankFightIsOfferedOnlyOnItsOwnScreen)
{
    enter(13);
    const Ref<Hearing> screen = standIn("VireoRankfight", {"close"});
    const auto begins = [this] {
        server.order(R"(push 3006 DefaultData {"val": "21"})");
        Loop::settle();
    };
    begins();
    // One expectation covers three conditions: it fails if a box, RFightPk or isPkNow turns up.
    EXPECT_FALSE(seen("PopBox") || Global::RFightPk || Global::isPkNow);
    Global::VireoRankFightOpen = true;
    begins();
    EXPECT_TRUE(Global::RFightPk);
    act({"tap \"好的\""});
    EXPECT_EQ(screen->heard.size(), 1u);
    EXPECT_FALSE(Global::isPkNow);
    // The flag is global, so the test lowers what it raised.
    Global::VireoRankFightOpen = false;
}
