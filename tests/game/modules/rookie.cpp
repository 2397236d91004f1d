#include "game/modules/home.h"
#include "practice/Club.h"

namespace {

class Guide : public Home {
protected:
    void resume(int level, int step, const std::string& name = "澜星")
    {
        club = practice::clubs::ready(server, "wang", name, level);
        club.team().set("helpStep", step);
        logIn();
        act({"wait mainBack", "pass 1.5"});
    }
    static void go(const Value& body = {}) { tell("go", body, {}, "Rookie"); }
};

TEST_F(Guide, AClubAboveItsLevelsIsLeftAlone)
{
    resume(14, 100);
    go();
    EXPECT_EQ(RookieConst::step(), 104);
    EXPECT_FALSE(RookieConst::rookieMask || EngineInter::checkModule("Equ"));
}

TEST_F(Guide, AGateHoldsUntilItsLevelAndReplaysNothing)
{
    resume(5, 62);
    ASSERT_EQ(RookieConst::step(), 68);
    go();
    go({{"back", true}});
    EXPECT_FALSE(RookieConst::rookieMask);
    club.earn(practice::experience, 200, "");
    act({"pass 0.1"});
    show("City");
    act({"read sayForm 选秀中心"});
    EXPECT_EQ(RookieConst::step(), 69);
}

TEST_F(Guide, GoesOnWithNothingToClaim)
{
    resume(3, 38);
    act({"wait TaskPane", "not wait stamp 0.1", "tap getBtn", "wait sayForm"});
    EXPECT_EQ(RookieConst::step(), 45);
}

TEST_F(Guide, TheClubsNameIsNoMarkup)
{
    resume(1, 0, "<b>队");
    act({"read sayForm <b>队"});
}

TEST_F(Guide, TheRingsRowsIgnoreAStrayGoAndLockNobodyIn)
{
    resume(25, 104);
    tell("showRingUpGrade", {}, {}, "Rookie");
    go();
    act({"tap sayForm", "read sayForm 光环", "tap touchtips", "read sayForm 探索"});
    act({"tap touchtips", "wait aurSearch", "gone sayForm"}); // the club has rings already
    EXPECT_EQ(RookieConst::rookieStep, 100);
    EXPECT_FALSE(RookieConst::rookieMask);
}

}
