#pragma once

#include "display/Geometry.h"

#include <algorithm>
#include <array>
#include <vector>

// The ring of the lucky draw, and how its light runs round it.
namespace luck {

inline constexpr int ringCells = 24;

// Clockwise round a square of seven by seven, from its top left corner.
inline Point placeOf(int cell)
{
    constexpr double pitch = 62, left = 13, top = 60;
    const auto rise = [](int step) { return std::clamp(step, 0, 6) - std::clamp(step - 12, 0, 6); };
    return {left + pitch * rise(cell), top + pitch * rise(cell - 6)};
}

inline int cellOf(const std::vector<int>& ring, int prize)
{
    constexpr int anyCell = 11;
    const auto at = std::ranges::find(ring, prize) - ring.begin();
    return at < std::min<long>(std::ssize(ring), ringCells) ? int(at) : anyCell;
}

struct Phase {
    double milliseconds; // of a step
    int steps;
};

// From cell 0 on, ever slower; the last step is on the cell.
inline std::array<Phase, 3> phasesTo(int cell)
{
    const int further = cell >= ringCells / 2 ? ringCells / 2 : 0;
    return {{{30, 47}, {70, 25 + further}, {300, cell - further + 1}}};
}

}
