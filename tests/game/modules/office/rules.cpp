// The rules of talents, of the quiz's code and of the league's figures, without a screen.
#include "game/common/Stores.h"
#include "modules/gameData/GameDataRules.h"
#include "modules/office/QuizCode.h"
#include "modules/talent/TalentRules.h"
#include "practice/Schedule.h"

#include <numeric>
#include <set>

namespace {

class OfficeRules : public Stores { };

}

TEST_F(OfficeRules, TheFirstObstacleToATalentIsNamed)
{
    struct Case {
        int talent, funds, points;
        std::vector<std::pair<int, int>> known;
        const char* code;
    };
    // The rows also fix the order of the obstacles. Talent 103 with 99 funds and no points is
    // refused for the funds; with 100 funds and all 3 points used up by talent 101, 100202 still
    // comes before the points. Talent 101 at level 3 gives 100203 with 3 points, and 100204 once a
    // fourth removes that obstacle.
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
        // Team and talents are made anew for every row, so nothing learned in one counts in the
        // next.
        Global::myTeamInfo = make<TeamData>();
        Global::myTeamInfo->moneyFP = one.funds;
        Global::myTeamInfo->giftCount = one.points;
        Talent::myTalentList = make<TeamTalentList>();
        for (const auto& [id, level] : one.known)
            learned(id, level);
        Talent::checkTalent(1);
        EXPECT_EQ(talent::obstacleTo(*Talent::list[one.talent]), one.code) << "case " << &one - cases;
    }
}

TEST_F(OfficeRules, TheQuizCodeGivesALetterOrNone)
{
    const std::pair<const char*, const char*> cases[] {
        {"65", "A"}, {"127068", "D"}, {"98", "B"}, {"", ""}, {"-65", ""}, {"60", ""}};
    for (const auto& [code, letter] : cases)
        EXPECT_EQ(office::QuizCode::letterOf(code), letter) << code;
}

TEST_F(OfficeRules, OvertimesAreSummedAndTheTotalIsNoPeriod)
{
    // Writes the result as six cells: four periods, the overtimes as one, and the total. A dash
    // stands for a missing figure, which is not the same as 0.
    const auto read = [](List<int> scores, int entries) {
        const Ref<KXLTeamScoreData> record = make<KXLTeamScoreData>();
        record->scores = scores;
        BoxScorePane::Side side;
        gameData::readScores(side, record, entries);
        std::string cells;
        for (const std::optional<int> period : side.periods)
            cells += period ? std::to_string(*period) + " " : "- ";
        return cells + (side.total ? std::to_string(*side.total) : "-");
    };
    EXPECT_EQ(read({20, 21, 22, 23, 86}, 5), "20 21 22 23 - 86");
    // With seven entries the last is the total, and the two between the fourth period and it are
    // added up: 10 + 7 = 17.
    EXPECT_EQ(read({20, 21, 22, 23, 10, 7, 103}, 7), "20 21 22 23 17 103");
    EXPECT_EQ(read({20, 9, 29}, 3), "20 9 - - - 29");
    // Five entries are announced but one has arrived, so 20 stays a period and is not taken for
    // the total.
    EXPECT_EQ(read({20}, 5), "20 - - - - -");
    EXPECT_EQ(read({}, 0), "- - - - - -");
}

TEST_F(OfficeRules, OneLegendLeadsTheFigures)
{
    const List<Ref<PKInfoScoreData>> lines;
    // Player 5 has a line but no record and must drop out of the result.
    for (const auto& [id, grade, price] : {std::tuple {1, "B", 90}, {2, "X", 100}, {3, "S", 1000}, {4, "X", 200}, {5, "", 0}}) {
        lines.push(make<PKInfoScoreData>());
        lines.last()->playerId = id;
        if (price > 0)
            player(id, grade)->price = price;
    }
    std::vector<int> order;
    for (const gameData::Figures& one : gameData::inOrder(lines))
        order.push_back(one.player->playerid);
    // Only the dearest X player is put in front: 4 at 200 leads, while 2, also X, falls in by
    // price behind 3 at 1000.
    EXPECT_EQ(order, (std::vector {4, 3, 2, 1}));
    EXPECT_EQ(gameData::average(500, 12), "41.7");
    // No games played gives 0.0 instead of a division by zero.
    EXPECT_EQ(gameData::average(3, 0), "0.0");
}

TEST_F(OfficeRules, ThePracticeLeaguePlaysEachTeamOnceInTwoDaysAndToADecision)
{
    // Ten pairs of days, each beginning on an even one. The pairing matters: all 30 teams play
    // once within such a pair, which the test does not claim for a pair beginning on an odd day.
    for (int first = 20000; first < 20020; first += 2) {
        // A multiset keeps duplicates, so a team that plays twice is noticed as well as one that
        // is left out.
        std::multiset<int> playing;
        for (const int day : {first, first + 1})
            for (const practice::schedule::Game& game : practice::schedule::gamesOf(day)) {
                playing.insert({game.home, game.away});
                EXPECT_NE(game.score(game.home), game.score(game.away));
                const std::vector<int> periods = game.periods(game.away);
                // The periods must add up to the final score, and both sides must have equally
                // many, overtimes included.
                EXPECT_EQ(std::accumulate(periods.begin(), periods.end(), 0), game.score(game.away));
                EXPECT_EQ(periods.size(), game.periods(game.home).size());
            }
        for (int team = 101; team <= 130; ++team)
            EXPECT_EQ(playing.count(team), 1u) << team;
    }
}
