#pragma once

#include <algorithm>

// The limits and prices of the rings. The server decides; the screens know them to show them and to ask first.
namespace aureole::rules {

enum Color { white, green, blue, purple, gold };

constexpr int mostWorn = 6, mostPicked = 99, topGrade = 12;
constexpr int managerCount = 5, explorationsADay = 500, mostAtOnce = 99;
constexpr int explorationCard = 243;

// The running total of experience at which a grade begins. Beyond the top grade it grows no more.
constexpr int expOfGrade(int grade)
{
    constexpr int gradeExp[] {0, 20, 80, 200, 400, 700, 1200, 1900, 2900, 4900, 8400, 14400};
    return gradeExp[std::clamp(grade, 1, topGrade) - 1];
}

// In funds, when so many explorations have been made today.
constexpr int costAfter(int made)
{
    struct Step {
        int upTo, cost;
    };
    constexpr Step funds[] {{5, 0}, {105, 50}, {206, 100}, {300, 150}, {1000, 200}, {1500, 210}, {2000, 220}, {2500, 230},
        {3000, 240}, {3500, 250}, {4000, 270}, {4500, 280}, {5000, 290}};
    for (const Step& step : funds)
        if (made < step.upTo)
            return step.cost;
    return 300;
}

constexpr int costOfBatch(int made, int count)
{
    int total = 0;
    for (int i = 0; i < count; ++i)
        total += costAfter(made + i);
    return total;
}

}
