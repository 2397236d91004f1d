#pragma once

#include "common/stores/EquiGradeConfig.h"

#include <algorithm>
#include <cmath>
#include <vector>

// The numbers of the workshop. Funds count in 10,000.
namespace equ::rules {

constexpr int firstStone = 301, bestStone = 305, luck = 306, blessing = 307;
constexpr int white = 1, purple = 4, orange = 5; // qualities

constexpr bool isStone(int item)
{
    return item >= firstStone && item <= bestStone;
}

// --- Strengthening ---

constexpr int continueFrom = 13; // the level from which the last attempt can be laid out again

struct Attempt {
    int rate, cost;
};

inline Attempt strengthening(int level, const std::vector<int>& stones, bool lucky, int leaguePercent)
{
    if (level < 0 || level >= std::ssize(equiGrades))
        return {0, 0};
    const EquiGradeConfig& step = equiGrades[level];
    const int chances[] = {step.prop1, step.prop2, step.prop3, step.prop4, step.prop5};
    int sum = 0;
    for (const int stone : stones)
        sum += isStone(stone) ? chances[stone - firstStone] : 0;
    const int bonus = leaguePercent > 0 ? int(std::ceil(sum * (leaguePercent / 100.0))) : 0;
    return {std::min(100, (lucky ? int(std::floor(sum * 1.25 + 0.5)) : sum) + bonus), step.moneyFP};
}

constexpr int mergeCost = 1, transferCostALevel = 10, conversionCoupons = 49;

// --- Synthesis and dismantling; `grade` is the catalogue's ---

constexpr int synthesisCost = 10, riskyRate = 15;
// Purple and orange articles of the type that the club must have to use up purple ones.
constexpr int keptForSynthesis = 12, keptForDismantling = 9;

constexpr bool risky(int quality, int grade)
{
    return quality == purple && grade == 30;
}

constexpr int dismantlingCost(int quality)
{
    return quality == purple ? 10 : quality == 3 ? 8 : 5;
}

struct Yield {
    int stone, count; // 0: the table has no such article
};

constexpr Yield dismantlingYield(int quality, int grade)
{
    constexpr struct {
        int quality, grade;
        Yield yield;
    } rows[] = {{2, 0, {301, 2}}, {2, 10, {302, 1}}, {2, 20, {302, 2}}, {3, 10, {303, 1}}, {3, 20, {303, 2}}, {3, 30, {303, 4}},
        {4, 20, {304, 2}}, {4, 30, {304, 4}}};
    for (const auto& row : rows)
        if (row.quality == quality && row.grade == grade)
            return row.yield;
    return {0, 0};
}

}
