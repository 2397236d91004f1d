#pragma once

#include "common/stores/RatingRules.h"

// What aura rings do for those who wear them, for the screens and for the practice server.
struct RingWorth {
    static constexpr int staminaRing = 508, salaryRing = 509; // kinds
    enum Type { stamina = 7, salary, morale, bench, types }; // those below raise ratings
    using ByType = std::array<double, types>;

    // By the ring's type and its value at its grade.
    static RatingRules::Rating rating(int type, double value)
    {
        // Points, assists, rebounds, blocks, steals, turnovers, fouls; the other types do something else.
        constexpr RatingRules::Rating weights[] {{2.5, 0}, {5, 0}, {1.5, 3.5}, {0, 12.5}, {0, 12.5}, {7.15, 7.15}, {5, 5}};
        if (type < 0 || type >= int(std::size(weights)))
            return {};
        return {weights[type].attack * value, weights[type].defence * value};
    }

    // The share of his salary that a ring saves, and what is left of it.
    static double saves(int kind, int grade) { return kind == salaryRing ? 0.0015 * grade : 0; }
    static int salaryLess(int salary, double share) { return text::toInt(std::floor(salary - salary * share)); }
};
