#pragma once

#include <cstddef>

// The terms of a swap between two clubs, and of a notice that looks for one.
struct SwapRules {
    static constexpr std::size_t mostOffered = 5;
    static constexpr int leastWorth = 4000, fewestPlayers = 5;
    static constexpr int lowestLevel = 10; // of both clubs
    static constexpr int longestNotice = 65;
};
