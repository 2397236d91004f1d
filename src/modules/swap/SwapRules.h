#pragma once

#include <cstddef>

// The terms of a swap between two clubs.
struct SwapRules {
    static constexpr std::size_t mostOffered = 5;
    static constexpr int leastWorth = 4000, fewestPlayers = 5;
};
