#pragma once

#include "common/ConstantNames.h"
#include "platform/Value.h"

#include <optional>
#include <vector>

// The games of the made-up league. Each team plays once in two days, and how a game goes follows from its day and from the
// catalogue: box scores, a player's last games and the standings agree, whenever they are asked for.
namespace practice::schedule {

inline constexpr int teams = ConstantNames::Last_Team - ConstantNames::First_Team + 1;

struct Shots {
    int made = 0, tried = 0;
    std::string text() const { return std::to_string(made) + "-" + std::to_string(tried); }
};

struct Line {
    int playerId = 0, minutes = 0;
    Shots shots, threes, freeThrows; // the shots include the threes
    int reb = 0, ast = 0, stl = 0, blk = 0, to = 0, pf = 0;
    int points() const { return 2 * shots.made + threes.made + freeThrows.made; }
};

struct Game {
    int day, number; // of that day, from 0
    int home, away;

    int id() const { return day * 10 + number; }
    bool overOn(int today) const; // the last game of a day is over when the day is
    std::vector<Line> lines(int team) const; // dearest player first
    std::optional<Line> lineOf(const Value& player) const; // of whoever played
    int score(int team) const;
    std::vector<int> periods(int team) const; // the second game of each day goes into overtime
};

std::vector<Game> gamesOf(int day);
std::vector<Game> lastOf(int team, int today, int count); // that are over, newest first; none of a team that is not there
std::string dayText(int day); // "2024-03-01": the client orders the days as texts

}
