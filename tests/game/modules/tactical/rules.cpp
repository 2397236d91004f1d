// The rules of tactics, of the training camp and of a club's profile, without a screen.
#include "common/stores/Friend.h"
#include "common/stores/TacticsInfo.h"
#include "common/util/ObjUtil.h"
#include "game/common/Stores.h"
#include "platform/Text.h"

namespace {

using Effects = std::vector<TacticsInfo::Effect>;

class TacticsRules : public Stores {
protected:
    TacticsRules()
    {
        readWords();
        Global::myTeamInfo = make<TeamData>();
        TacticsInfo::init();
    }
    // Sends a single tactic through fill(), the way by which a reply of the server gets into the
    // tables.
    static void hear(int type, int id, int grade, int value = 1)
    {
        TacticsList reply;
        const Ref<TacticsData> own = make<TacticsData>();
        own->type = type;
        own->tactics = id;
        own->grade = grade;
        own->value = value;
        reply.tacticsList.push(own);
        TacticsInfo::fill(reply);
    }
    // A stat of 1 means that the coach is in office, 0 that the club merely has him. A later reply
    // about the same coach replaces his stat.
    static void hearCoach(int coachId, int stat)
    {
        TacticsList reply;
        reply.coachList.push(make<TeamCoachData>());
        reply.coachList.first()->coachId = coachId;
        reply.coachList.first()->stat = stat;
        TacticsInfo::fill(reply);
    }
};

}

TEST_F(TacticsRules, AStudyHasItsLevelAndItsPrice)
{
    struct Case {
        int level, learned;
        TacticsInfo::Study study;
    };
    // The number in a Study is the price if the study is allowed, and otherwise the level it
    // needs: with three learned, level 9 gets {false, 10} and level 10 gets {true, 100}. After the
    // eighth there is nothing left to learn, hence {false, 0}.
    const Case cases[] {{1, 0, {true, 0}}, {1, 1, {true, 0}}, {1, 2, {true, 50}}, {9, 3, {false, 10}}, {10, 3, {true, 100}},
        {14, 4, {false, 15}}, {15, 4, {true, 200}}, {20, 5, {true, 500}}, {25, 6, {true, 1000}}, {29, 7, {false, 30}},
        {30, 7, {true, 2000}}, {30, 8, {false, 0}}};
    for (const Case& one : cases) {
        // What is learned is kept in static tables, so they are set up anew for each case.
        TacticsInfo::init();
        Global::myTeamInfo->grade = one.level;
        for (int id = 1; id <= one.learned; ++id)
            TacticsInfo::updateTactical(TacticsInfo::attack, id);
        EXPECT_EQ(TacticsInfo::canStudyTactical(TacticsInfo::attack), one.study) << one.level << ", " << one.learned;
        // Defence is counted by itself: its first study stays free, however many attacks are
        // known.
        EXPECT_EQ(TacticsInfo::canStudyTactical(TacticsInfo::defence), (TacticsInfo::Study {true, 0}));
    }
}

TEST_F(TacticsRules, OnlyGainsCountAndTheyGrowWithTheGrade)
{
    // Grade 1 gives a C 6 and grade 6 gives him 42, seven times as much. Grades 0 and 7 lie
    // outside the scale and give nothing. Positions that gain nothing are left out of the list,
    // not put in as 0.
    const std::tuple<int, int, int, Effects> cases[] {
        {1, 1, 0, {}},
        {1, 1, 1, {{"C", 6}, {"PF", 5}, {"SF", 2}}},
        {1, 1, 6, {{"C", 42}, {"PF", 35}, {"SF", 14}}},
        {1, 1, 7, {}},
        {2, 8, 3, {{"SG", 12}, {"PG", 21}}},
        {2, 5, 5, {{"SG", 20}, {"PG", 30}}},
        {2, 9, 5, {}},
    };
    for (const auto& [type, id, grade, effects] : cases) {
        hear(type, id, grade);
        EXPECT_EQ(TacticsInfo::getCurTacticalVal(type, id), effects) << type << " " << id << " " << grade;
    }
}

// The match cuts the names out of a sentence.
TEST_F(TacticsRules, EachHasANameOfItsOwnAndIsWorthTheSame)
{
    for (const int type : {TacticsInfo::attack, TacticsInfo::defence})
        for (const TacticsInfo::Tactic& tactic : TacticsInfo::table(type)) {
            // Counts characters, not bytes; a Chinese one takes three bytes in UTF-8.
            EXPECT_EQ(text::length(tactic.nm), 4);
            EXPECT_EQ(tactic.nm.find("战"), std::string::npos);
            // The way back from name to id would end at another tactic if two shared a name.
            EXPECT_EQ(TacticsInfo::idOf(type, tactic.nm), tactic.id);
            int sum = 0;
            for (const TacticsInfo::Effect& effect : TacticsInfo::getPosInfoByGrade(type, tactic.id))
                sum += effect.val;
            // Losses are part of this sum, unlike in the effects above, so no tactic is better
            // than another overall.
            EXPECT_EQ(sum, 25) << tactic.nm;
        }
}

TEST_F(TacticsRules, ACoachRaisesTheCapAndInOfficePutsHisTacticsFirst)
{
    hear(1, 2, 3, 900);
    hearCoach(48, 0);
    hearCoach(99, 1);
    TacticsInfo::sortByVal();
    // Tactic 2 leads by its value of 900. Coach 48 is not in office yet, and 99, who is, puts
    // nothing before it.
    EXPECT_EQ(TacticsInfo::attackArr.front().id, 2);
    // Coach 48 doubles the cap of attack 4 and defence 8 just by being in the club; defence 4 is
    // not his and keeps 10000.
    EXPECT_EQ(TacticsInfo::getMaxProByTactical(1, 4, 5), 20000);
    EXPECT_EQ(TacticsInfo::getMaxProByTactical(2, 8, 5), 20000);
    EXPECT_EQ(TacticsInfo::getMaxProByTactical(2, 4, 5), 10000);
    hearCoach(48, 1);
    TacticsInfo::sortByVal();
    // In office he puts attack 4 before tactic 2, whatever its value; the rest follow by value.
    EXPECT_EQ(TacticsInfo::attackArr[0].id, 4);
    EXPECT_EQ(TacticsInfo::attackArr[1].id, 2);
    EXPECT_EQ(TacticsInfo::defendArr[0].id, 8);
}
