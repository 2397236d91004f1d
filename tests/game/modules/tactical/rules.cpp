// The rules of tactics, of the training camp and of a club's profile, without a screen.
#include "common/stores/Friend.h"
#include "common/util/ObjUtil.h"
#include "game/common/Stores.h"
#include "modules/tactical/TacticsInfo.h"
#include "modules/teamInfo/ProfileRules.h"
#include "modules/trainingCamp/ScoreRace.h"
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
    static void hearCoach(int coachId, int stat)
    {
        TacticsList reply;
        reply.coachList.push(make<TeamCoachData>());
        reply.coachList.first()->coachId = coachId;
        reply.coachList.first()->stat = stat;
        TacticsInfo::fill(reply);
    }
};

using ProfileRules = TacticsRules;

}

TEST_F(TacticsRules, AStudyHasItsLevelAndItsPrice)
{
    struct Case {
        int level, learned;
        TacticsInfo::Study study;
    };
    const Case cases[] {{1, 0, {true, 0}}, {1, 1, {true, 0}}, {1, 2, {true, 50}}, {9, 3, {false, 10}}, {10, 3, {true, 100}},
        {14, 4, {false, 15}}, {15, 4, {true, 200}}, {20, 5, {true, 500}}, {25, 6, {true, 1000}}, {29, 7, {false, 30}},
        {30, 7, {true, 2000}}, {30, 8, {false, 0}}};
    for (const Case& one : cases) {
        TacticsInfo::init();
        Global::myTeamInfo->grade = one.level;
        for (int id = 1; id <= one.learned; ++id)
            TacticsInfo::updateTactical(TacticsInfo::attack, id);
        EXPECT_EQ(TacticsInfo::canStudyTactical(TacticsInfo::attack), one.study) << one.level << ", " << one.learned;
        EXPECT_EQ(TacticsInfo::canStudyTactical(TacticsInfo::defence), (TacticsInfo::Study {true, 0}));
    }
}

TEST_F(TacticsRules, OnlyGainsCountAndTheyGrowWithTheGrade)
{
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
            EXPECT_EQ(text::length(tactic.nm), 4);
            EXPECT_EQ(tactic.nm.find("战"), std::string::npos);
            EXPECT_EQ(TacticsInfo::idOf(type, tactic.nm), tactic.id);
            int sum = 0;
            for (const TacticsInfo::Effect& effect : TacticsInfo::getPosInfoByGrade(type, tactic.id))
                sum += effect.val;
            EXPECT_EQ(sum, 25) << tactic.nm;
        }
}

TEST_F(TacticsRules, ACoachRaisesTheCapAndInOfficePutsHisTacticsFirst)
{
    hear(1, 2, 3, 900);
    hearCoach(48, 0);
    hearCoach(99, 1);
    TacticsInfo::sortByVal();
    EXPECT_EQ(TacticsInfo::attackArr.front().id, 2);
    EXPECT_EQ(TacticsInfo::getMaxProByTactical(1, 4, 5), 20000);
    EXPECT_EQ(TacticsInfo::getMaxProByTactical(2, 8, 5), 20000);
    EXPECT_EQ(TacticsInfo::getMaxProByTactical(2, 4, 5), 10000);
    hearCoach(48, 1);
    TacticsInfo::sortByVal();
    EXPECT_EQ(TacticsInfo::attackArr[0].id, 4);
    EXPECT_EQ(TacticsInfo::attackArr[1].id, 2);
    EXPECT_EQ(TacticsInfo::defendArr[0].id, 8);
}

TEST(CampRules, PacksCostWhatTheirAttemptsDoLessTheDiscount)
{
    using Price = CampConst::Price;
    const std::tuple<int, int, std::optional<Price>> cases[] {{1, 0, Price {10, 0}}, {10, 0, Price {120, 30}},
        {20, 0, Price {756, 504}}, {20, 28, Price {24594, 16396}}, {20, 29, {}}, {10, 38, Price {22760, 5690}}, {10, 39, {}},
        {1, 47, Price {3810, 0}}, {1, 48, {}}, {1, -1, {}}, {20, std::numeric_limits<int>::max(), {}}};
    for (const auto& [pack, bought, price] : cases)
        EXPECT_EQ(CampConst::priceOf(pack, bought), price) << pack << " after " << bought;
}

TEST(CampRules, ARaceStartsAtItsShareAndClimbsToTheFinalScores)
{
    for (const auto& [seconds, mine, boss] : {std::tuple {10, 0, 0}, {4, 23, 150}, {0, 38, 250}}) {
        trainingCamp::ScoreRace race(38, 250, seconds);
        EXPECT_EQ(std::tuple(race.clock(), race.me.shown(), race.boss.shown()), std::tuple(seconds, mine, boss));
        int ticks = 0;
        for (; !race.over(); ++ticks) {
            const int before = race.me.shown();
            race.tick();
            EXPECT_GE(race.me.shown(), before);
            EXPECT_LE(race.me.shown(), 38);
        }
        EXPECT_EQ(std::tuple(ticks, race.clock(), race.me.shown(), race.boss.shown()), std::tuple(seconds * 10, 0, 38, 250));
    }
}

TEST_F(ProfileRules, OfferWhatTheTwoClubsCanDo)
{
    using enum teamInfo::Action;
    struct Case {
        const char* id;
        bool online, playing, wePlay;
        std::vector<teamInfo::Action> actions;
    };
    const Case cases[] {
        {"8000", true, false, false, {}},
        {"8001", true, false, false, {challenge, message, trade, befriend, honours, equipment}},
        {"8001", false, false, false, {challenge, message, befriend, honours, equipment}},
        {"8001", true, true, true, {watch, message, befriend, honours, equipment}},
        {"8001", true, false, true, {message, befriend, honours, equipment}},
        {"10001", true, false, false, {challenge, message, trade, befriend, honours}},
    };
    Global::myTeamId = 10001;
    Friend::friendArr = {};
    for (const Case& one : cases) {
        TeamPlayerList club;
        club.team = make<TeamData>();
        club.team->teamId = ObjUtil::toInt64(one.id);
        club.online = one.online;
        club.pkStat = int(one.playing);
        Global::isPkNow = one.wePlay;
        EXPECT_EQ(teamInfo::actionsFor(club), one.actions) << &one - cases;
    }
}

TEST_F(ProfileRules, PutTheBestGradeFirst)
{
    int id = 0;
    for (const char* grade : {"A", "X", "N", "S-", "?", "A+"})
        signedUp(player(++id, grade)->playerid);
    std::vector<int> order;
    for (const Ref<TeamPlayerData>& entry : teamInfo::byGrade(Player::myPlayers))
        order.push_back(entry->playerId);
    EXPECT_EQ(order, (std::vector {5, 2, 4, 6, 1, 3}));
    EXPECT_EQ(Player::myPlayers.first()->playerId, 1);
}
