#pragma once

#include <algorithm>
#include <array>

// What the eight attack and the eight defence tactics do and cost, for the screens and for the practice server.
struct TacticRules {
    static constexpr int tacticsOfType = 8, topGrade = 6;
    template <class T>
    using ByTactic = std::array<T, tacticsOfType>;

    // The order in which they are listed, and in which the practice server's clubs learned theirs.
    static constexpr ByTactic<int> attackOrder {2, 1, 3, 8, 6, 5, 7, 4}, defenceOrder {2, 3, 4, 1, 6, 7, 5, 8};

    // On C, PF, SF, SG and PG at grade 5, in percent, by the tactic's id.
    using Effects = ByTactic<std::array<int, 5>>;
    static constexpr Effects attackEffect {{
        {30, 25, 10, -20, -20},
        {-25, -15, 15, 25, 25},
        {15, 15, -10, 25, -20},
        {15, -15, -10, 20, 15},
        {15, -15, 20, -15, 20},
        {-10, 25, 30, 10, -30},
        {-20, 10, -5, 15, 25},
        {20, 10, -10, -20, 25},
    }};
    static constexpr Effects defendEffect {{
        {35, 35, -5, -20, -20},
        {-25, -20, 20, 30, 20},
        {30, 20, 10, -20, -15},
        {15, 25, -10, 10, -15},
        {-15, 0, -10, 20, 30},
        {-10, 10, 25, 15, -15},
        {25, -20, 15, -15, 20},
        {-15, -10, -5, 20, 35},
    }};
    static constexpr std::array<int, topGrade> tacticalGrade {20, 40, 60, 80, 100, 140}; // percent of that effect

    // Which of a club's own do better than others against each of the opponent's of the other type.
    using Answers = ByTactic<std::array<int, 5>>;
    static constexpr Answers attacksAgainst {
        {{2, 4, 5, 6, 7}, {1, 3, 8}, {2, 4, 7}, {2, 5}, {1, 3}, {4, 8}, {6, 7}, {1, 3, 5, 6, 8}}};
    static constexpr Answers defencesAgainst {
        {{1, 3, 4, 7}, {2, 5, 6, 8}, {1, 4, 6}, {5, 8}, {2, 7}, {3, 4, 6}, {2, 5, 8}, {1, 3, 7}}};
    static constexpr bool answers(const Answers& against, int own, int opponents) // false when one of them is none
    {
        return own > 0 && opponents > 0 && opponents <= tacticsOfType
            && std::ranges::count(against[std::size_t(opponents - 1)], own) > 0;
    }

    // Of the proficiency, at each grade. A coach raises that of his tactics at grade 5.
    static constexpr std::array<int, topGrade> caps {100, 500, 2000, 10000, 10000, 20000};
    static constexpr int coachedGrade = 5, coachedCap = 20000;

    // Of the first to the eighth tactic that a club learns of a type: its price in funds, and the club's level that it takes.
    static constexpr ByTactic<int> studyMoney {0, 0, 50, 100, 200, 500, 1000, 2000}, studyLevel {0, 0, 0, 10, 15, 20, 25, 30};
};
