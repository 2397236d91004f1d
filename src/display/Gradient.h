#pragma once

#include "display/Geometry.h"

#include <cstdint>
#include <functional>
#include <vector>

struct _cairo;

// Colours that run into each other. It makes its own pixels from a table: cairo takes ten times as long over them, and
// most of what a background costs is its gradients.
struct Gradient {
    struct Stop {
        double at; // 0 to 1, rising
        unsigned color;
        double alpha;
    };
    std::vector<Stop> stops; // at least one
    // A straight one runs from x = 0 to x = 1 of its own coordinates, a round one from the origin to the circle of radius 1.
    bool round = false;

    // Makes it cairo's source for an area of the device, a stripe at a time, and has each stripe drawn.
    void paint(_cairo* cairo, const Matrix& toDevice, const Rect& area, double alpha, const std::function<void()>& draw) const;
};
