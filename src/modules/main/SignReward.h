#pragma once

#include <array>
#include <utility>
#include <vector>

namespace hub {

// The reward for so many signed days in a month.
struct SignReward {
    int days;
    int funds;
    std::vector<std::pair<int, int>> items; // and how many
    int equipment = 0;

    static const std::array<SignReward, 3> all;
};

inline const std::array<SignReward, 3> SignReward::all {{
    {7, 150, {{302, 5}, {303, 3}}},
    {14, 200, {{303, 5}, {304, 3}}},
    {26, 0, {{306, 2}, {303, 5}, {304, 2}}, 514},
}};

}
