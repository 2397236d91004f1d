/*
 * Checks the table of missions, the sums their rewards are written in and the tabs they are shown
 * on. The words are read from the application's own language file before each test, and the club
 * is at level 12, which rewards that depend on the level are reckoned with. Some tests go through
 * the real table in TaskConfig::list, others make a mission from nothing but a reward. The last
 * one hands TaskTabs a set of records and looks at which tab opens and what stands there.
 */
#include "common/Global.h"
#include "common/stores/TaskConfig.h"
#include "engine/Language.h"
#include "modules/task/TaskTabs.h"
#include "platform/Files.h"
#include "records/club.h"

#include <gtest/gtest.h>

namespace task {

namespace {

class Missions : public testing::Test {
protected:
    Missions()
    {
        // value() throws if the file cannot be read, so a test fails at once and not later on
        // empty words.
        readLanguage(files::read(APPLICATION_FILES "/all.js").value());
        Global::myTeamInfo = make<TeamData>();
        Global::myTeamInfo->grade = 12;
    }
    // The team info is global and would be seen by the tests that follow.
    ~Missions() override { Global::myTeamInfo = nullptr; }

    static MissionConfig bringing(const std::string& award) { return {1, 1, "", "", award, "", ""}; }
};

struct Sums {
    int missions, minGrades, funds, experience;
    bool operator==(const Sums&) const = default;
};

// Lets the test library print the sums if they differ. It has to stand in the namespace of Sums to
// be found.
std::ostream& operator<<(std::ostream& out, const Sums& sums)
{
    return out << sums.missions << " missions, levels " << sums.minGrades << ", funds " << sums.funds << ", experience "
               << sums.experience;
}

}

TEST_F(Missions, AreAllThereWithTheirRewards)
{
    TaskConfig::init();
    EXPECT_EQ(TaskConfig::list.size(), 64u);
    std::map<int, Sums> tabs;
    std::map<int, std::vector<int>> goals;
    for (const auto& [id, mission] : TaskConfig::list) {
        EXPECT_EQ(mission->missionId, id);
        // A tab seen for the first time starts with all sums at 0.
        Sums& tab = tabs[mission->type];
        ++tab.missions;
        tab.minGrades += mission->minGrade();
        // At rate 1 the reward is the plain one for level 12; another level in the fixture would
        // change the totals below.
        tab.funds += mission->amount("moneyFP", 1);
        tab.experience += mission->amount("moneyRP", 1);
        goals[mission->moduleId].push_back(id);
        EXPECT_EQ(mission->forBeginners(), (id >= 122 && id <= 126) || id > 600) << id;
    }
    EXPECT_EQ(tabs,
        (std::map<int, Sums> {
            {1, {20, 122, 385, 1740}},
            {2, {30, 315, 1348, 6290}},
            {3, {7, 77, 70, 1120}},
            {4, {5, 50, 0, 800}},
            {5, {2, 10, 20, 320}},
        }));
    // Missions without a module of their own are gathered under 0 and are of no interest here.
    goals.erase(0);
    EXPECT_EQ(goals,
        (std::map<int, std::vector<int>> {
            {1, {303}},
            {2, {305}},
            {3, {304}},
            {4, {307}},
            {5, {403}},
            {6, {301, 405}},
            {7, {306}},
            {8, {401, 402}},
            {9, {404}},
            {10, {302}},
            {11, {601, 602, 603, 604, 605, 606, 607, 608, 609, 610, 611, 612}},
        }));
    // Several things in one reward are joined by bars.
    EXPECT_EQ(TaskConfig::list[115]->getValue("propsid"), "116|116");
    EXPECT_EQ(TaskConfig::list[612]->getValue("equiId"), "201|501|101");
    EXPECT_EQ(TaskConfig::list[401]->amount("moneyGX", 2), 20);
}

TEST_F(Missions, SayWhatToDo)
{
    std::set<std::string> names;
    for (const auto& [id, mission] : TaskConfig::list) {
        names.insert(mission->missionName);
        EXPECT_NE(mission->missionName, "") << id;
        EXPECT_NE(mission->target, "") << id;
        EXPECT_NE(mission->info, "") << id;
    }
    EXPECT_EQ(names.size(), 64u) << "two have the same name";
    EXPECT_EQ(TaskConfig::list[608]->missionName, "职业联赛季前赛H");
    // Different missions may ask for the same, only the names must differ.
    EXPECT_EQ(TaskConfig::list[608]->target, TaskConfig::list[602]->target);

    const MissionConfig mission(1, 1, "", "", "", "赢下20场比赛。#temp", "");
    MissionData record;
    // The mark #temp gives way to the progress in the record, and to nothing while the record has
    // none.
    EXPECT_EQ(mission.getTarget(record), "赢下20场比赛。");
    record.temp = std::string("3/20");
    EXPECT_EQ(mission.getTarget(record), "赢下20场比赛。3/20");
}

TEST_F(Missions, BringMoreToHigherLevelsAndAtBetterRates)
{
    struct Case {
        const char* award;
        double rate;
        int amount;
    };
    // At level 12, 100+5*grade is 160, and 240 at rate 1.5. The plain amount is cut to a whole
    // number before the rate is applied: 12/5 is 2.4, so 2, and 4 at rate 2.
    for (const Case& one : {
             Case {"moneyRP=100+5*grade", 1, 160}, Case {"moneyRP=100+5*grade", 1.5, 240}, Case {"moneyRP=100+5*grade", 2, 320},
             Case {"moneyRP=30", 1.5, 45}, Case {"moneyRP=grade/5", 2, 4}, // 2.4 is 2
         })
        EXPECT_EQ(bringing(one.award).amount("moneyRP", one.rate), one.amount) << one.award << " " << one.rate;
    // After the rate it is rounded: 7.5 becomes 8.
    EXPECT_EQ(bringing("moneyFP=5").amount("moneyFP", 1.5), 8);
    // Cut first, 2.5 is 2 and gives 4; multiplied first it would be 5.
    EXPECT_EQ(bringing("moneyFP=2.5").amount("moneyFP", 2), 4);
    // A sum that does not speak of the grade comes back as it is written.
    EXPECT_EQ(bringing("moneyFP=2*3").getValue("moneyFP"), "2*3");
    // Commas part the rewards and = parts name from value. A name alone is no reward, the last of
    // equal names wins, and what follows a second = is dropped.
    EXPECT_EQ(bringing("moneyFP,moneyFP=1,moneyFP=2=3").getValue("moneyFP"), "2");
    EXPECT_EQ(bringing("moneyFP").getValue("moneyFP"), std::nullopt);
    EXPECT_EQ(bringing("moneyFP").amount("moneyFP", 2), 0);
    Global::myTeamInfo->grade = 13;
    // The level is taken at the time of asking: 100 + 5 * 13.
    EXPECT_EQ(TaskConfig::list[301]->getValue("moneyRP"), "165");
}

TEST_F(Missions, CalculateTheirRewards)
{
    // Of equal rank, * goes before / and + before -. So 8/4/2*2 is 8/4/4, or 0.5, and 10-5-2+1 is
    // 10-5-3, or 2. Spaces and letters are dropped, which makes 10+5 of the seventh.
    const std::pair<const char*, const char*> sums[] {
        {"7", "7"},
        {"(1+2)*(3+4)", "21"},
        {"((2+3)*2-1)*10", "90"},
        {"2+3*4", "14"},
        {"10/4", "2.5"},
        {"1/3", "0.3333333333333333"},
        {" 1 0 x + 5", "15"},
        {"8/4/2*2", "0.5"},
        {"10-5-2+1", "2"},
    };
    for (const auto& [expression, result] : sums)
        EXPECT_EQ(MissionConfig::eval(expression), result) << expression;
    // The results do not matter here; what counts is that the reckoning comes to an end with no
    // number to be found, a result below zero or a division by 0.
    for (const char* broken : {"", "1-5", "3-5-2", "*2", "2*", "1..2+1", "1/0", "0/0+1", "(1", "1)", "()", "1/3/1000000000"})
        MissionConfig::eval(broken); // ends
}

TEST_F(Missions, StandOnTheirTabs)
{
    using Tabs = TaskTabs;
    // A tab with a finished mission opens before the previous one: 303 leads from rookie to
    // normal. With none finished the previous tab stays, if it is still there; level 20 has main
    // where level 12 has rookie. The league tab is there for members only, which makes three tabs
    // of two.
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
            // 103 is done in all cases, yet claimable below follows from completed alone: a
            // finished mission that is not on a tab must not count.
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
