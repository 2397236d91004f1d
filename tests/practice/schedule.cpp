#include "practice/Schedule.h"
#include "practice/League.h"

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

TEST(Schedule, APlayersGamesAgreeWithHisAverages)
{
    for (const Value& player : practice::league::players()) {
        double games = 0, points = 0;
        for (const practice::schedule::Game& game : practice::schedule::lastOf(player["teamid"].integer(), 20100, 40))
            if (const auto line = game.lineOf(player)) {
                ++games;
                points += line->points();
            }
        if (games > 0)
            EXPECT_NEAR(points / games, player["pts"].number(), 1 + player["pts"].number() * 0.2) << player["playerid"].integer();
    }
}
