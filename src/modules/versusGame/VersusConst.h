#pragma once

#include <array>
#include <cmath>

// The arena's rules, as the client and the practice server both keep them.
struct VersusConst {
    static constexpr int areas = 3, side = 3; // players of a side
    static constexpr int gameSeconds = 30;
    static constexpr int gamesOfPlayer = 5;
    static constexpr int powerCard = 241;
    static constexpr const char* restedAlready = "103131";

    enum TrainingType { attack = 1, defence };
    struct Training {
        int stars, percent;
    };
    static constexpr std::array<Training, 3> trainings {{{12, 3}, {24, 9}, {36, 15}}}; // by their count, from 1

    // What the computer's side has beyond its players: half of it in attack, half in defence.
    static int npcBonus(int areaLevel, int step)
    {
        const double bonus = std::pow(step > 0 ? step : 0, areaLevel == 1 ? 1.35 : areaLevel == 2 ? 1.45 : 1.55) * 10;
        return int(std::ceil(std::fmin(bonus, 1e9)));
    }
};
