/*
 * Drives the rookies' guide against the practice server and compares the step it reaches with the
 * one expected. Its tests start from resume, which gives a club its level and step before logging
 * in, and may then nudge the guide with go, sent straight to Rookie. The test of the mission tabs
 * stands apart: it builds its records by hand.
 */
#include "game/modules/home/home.h"
#include "modules/task/TaskTabs.h"
#include "practice/Club.h"

namespace {

class Guide : public Home {
protected:
    void resume(int level, int step, const std::string& name = "澜星")
    {
        club = practice::clubs::ready(server, "wang", name, level);
        // Set before the login, so that the client starts from this step.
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
    // The login alone has moved the step from 62 to 68; the two calls of go must neither pass the
    // gate nor raise the mask.
    ASSERT_EQ(RookieConst::step(), 68);
    go();
    go({{"back", true}});
    EXPECT_FALSE(RookieConst::rookieMask);
    // The experience opens the gate, and showing the city then lets the guide speak.
    club.earn(practice::experience, 200, "");
    act({"pass 0.1"});
    show("City");
    act({"read sayForm 选秀中心"});
    EXPECT_EQ(RookieConst::step(), 69);
}

TEST_F(Guide, GoesOnWithNothingToClaim)
{
    resume(3, 38);
    // Without a stamp there is nothing to claim, yet getBtn must still lead on, here to step 45.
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
    // This go comes while the rows about rings are running and must not replace them: their two
    // texts still follow in order.
    go();
    act({"tap sayForm", "read sayForm 光环", "tap touchtips", "read sayForm 探索"});
    act({"tap touchtips", "wait aurSearch", "gone sayForm"}); // the club has rings already
    EXPECT_EQ(RookieConst::rookieStep, 100);
    EXPECT_FALSE(RookieConst::rookieMask);
}

TEST_F(Guide, MissionsStandOnTheirTabs)
{
    using Tabs = task::TaskTabs;
    enter(1);
    // A tab with something to claim wins over the previous one; otherwise the previous one stays,
    // if it still exists. At level 20 main stands in for rookie, and being in a league adds a
    // third tab.
    const struct {
        int level;
        bool inLeague;
        int completed;
        Tabs::Type previous, opening;
        int tabs, listed;
    } cases[] = {
        {12, false, 0, Tabs::rookie, Tabs::rookie, 2, 3},
        {12, false, 206, Tabs::normal, Tabs::rookie, 2, 3}, // among the rookies' missions
        {12, true, 0, Tabs::league, Tabs::league, 3, 1},
        {12, false, 0, Tabs::league, Tabs::rookie, 2, 3}, // the league was left
        {12, false, 303, Tabs::rookie, Tabs::normal, 2, 1},
        {12, false, 501, Tabs::normal, Tabs::normal, 2, 1},
        {20, false, 0, Tabs::rookie, Tabs::main, 2, 1},
        {12, true, 601, Tabs::league, Tabs::rookie, 3, 2}, // a league member claims it among the rookies' missions
        {15, true, 601, Tabs::rookie, Tabs::rookie, 3, 2},
        {20, false, 601, Tabs::normal, Tabs::main, 2, 2}, // done before it was outgrown
        {20, true, 101, Tabs::rookie, Tabs::main, 3, 2},
    };
    for (const auto& one : cases) {
        const Ref<MissionList> missions = make<MissionList>();
        for (const int id : {101, 103, 206, 601, 303, 401, 501}) {
            const Ref<MissionData> record = make<MissionData>();
            record->id = id;
            // 103 is done in every row, yet a row with no other mission done expects nothing
            // claimable.
            record->isOk = id == one.completed || id == 103;
            missions->missionList.push(record);
        }
        Tabs tabs(*missions, one.level, one.inLeague, one.previous);
        SCOPED_TRACE(&one - cases);
        EXPECT_EQ(tabs.opening, one.opening);
        EXPECT_EQ(std::ssize(tabs.tabs), one.tabs);
        EXPECT_EQ(tabs.lists[tabs.opening].count(), one.listed);
        EXPECT_EQ(tabs.claimable, one.completed != 0);
    }
}

}
