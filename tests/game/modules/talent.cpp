/*
 * Gives a club funds, points and known talents and compares the code of the first rule that stops
 * it from learning one more; an empty code means that nothing does.
 */
#include "game/common/Stores.h"
#include "modules/talent/TalentRules.h"

namespace {

class TalentRules : public Stores { };

}

TEST_F(TalentRules, TheFirstObstacleToATalentIsNamed)
{
    struct Case {
        int talent, funds, points;
        std::vector<std::pair<int, int>> known;
        const char* code;
    };
    // The second case lacks both funds and points, and the funds are named. One point more, 4 for
    // 3, turns 100203 into 100204.
    const Case cases[] {
        {101, 20, 1, {}, ""},
        {103, 99, 0, {}, "100201"},
        {103, 100, 3, {{101, 3}}, "100202"},
        {103, 100, 9, {{101, 3}, {201, 3}}, "100202"},
        {101, 20, 3, {{101, 3}}, "100203"},
        {101, 20, 4, {{101, 3}}, "100204"},
        {107, 200, 20, {{101, 3}, {102, 3}, {103, 3}, {105, 1}, {106, 3}}, "100205"},
        {103, 100, 5, {{101, 1}, {102, 3}}, ""},
    };
    readWords();
    Talent::init();
    for (const Case& one : cases) {
        Global::myTeamInfo = make<TeamData>();
        Global::myTeamInfo->moneyFP = one.funds;
        Global::myTeamInfo->giftCount = one.points;
        Talent::myTalentList = make<TeamTalentList>();
        for (const auto& [id, level] : one.known)
            learned(id, level);
        // Works on the list of known talents, so it has to follow learned().
        Talent::checkTalent(1);
        EXPECT_EQ(talent::obstacleTo(*Talent::list[one.talent]), one.code) << "case " << &one - cases;
    }
}
