#pragma once

#include <vector>

// The numbers of a game that the client works out for show; the server alone decides it.
namespace versusGame {

struct Figures {
    int attack = 0, defence = 0;
    bool operator==(const Figures&) const = default;
};

Figures figuresOfClub(const std::vector<int>& playerIds, int attackPercent, int defencePercent);
Figures figuresOfComputer(const std::vector<int>& playerIds, int bonus);

// A score of up to 90, spread at random over the seconds of a game.
std::vector<int> randIndex(int score);

// For a game that is taken up again: as it began, unless the answer to its start was lost and this is of an earlier game.
std::vector<int> indexAgain(int score, const std::vector<int>& last);

}
