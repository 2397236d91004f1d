#include "practice/Schedule.h"

#include <gtest/gtest.h>

#include <numeric>
#include <set>

TEST(Schedule, TheLeaguePlaysEachTeamOnceInTwoDaysAndToADecision)
{
    for (int first = 20000; first < 20020; first += 2) {
        std::multiset<int> playing;
        for (const int day : {first, first + 1})
            for (const practice::schedule::Game& game : practice::schedule::gamesOf(day)) {
                playing.insert({game.home, game.away});
                EXPECT_NE(game.score(game.home), game.score(game.away));
                const std::vector<int> periods = game.periods(game.away);
                EXPECT_EQ(std::accumulate(periods.begin(), periods.end(), 0), game.score(game.away));
                EXPECT_EQ(periods.size(), game.periods(game.home).size());
            }
        for (int team = 101; team <= 130; ++team)
            EXPECT_EQ(playing.count(team), 1u) << team;
    }
}
