#pragma once

#include <cstddef>

// What it takes to fuse player cards into a new one.
struct FusionRules {
    static constexpr std::size_t cards = 4;
    static constexpr int cost = 10; // in funds
    static constexpr int cannotBeFused = 103112; // the refusal of cards that do not fit together
};
