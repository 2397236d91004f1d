#pragma once

#include "display/Gradient.h"
#include "display/Outline.h"

#include <memory>

struct _cairo_surface;

// A piece of vector art, ready to be painted: a shape with its fill and its stroke, or a group of figures. Nothing changes
// it once it is read, so any thread may paint it.
struct Figure {
    struct Paint {
        std::shared_ptr<const Gradient> gradient; // or else the colour
        Matrix place; // of the gradient
        unsigned color = 0;
        double alpha = 1;
    };
    struct Stroke {
        enum class End : char { flat, round, square };
        enum class Corner : char { pointed, round, cut };
        double width = 1, longestPoint = 4;
        End ends = End::flat;
        Corner corners = Corner::pointed;
        bool beneathFill = false;
        std::vector<double> dashes;
        double firstDash = 0;
    };
    struct Painted {
        Outline outline;
        std::optional<Paint> fill, line;
        Stroke stroke;
        bool evenOdd = false;
    };

    Matrix place; // its own coordinates to those of the group around it
    double opacity = 1;
    bool shade = false; // it is painted, and adds no size
    std::shared_ptr<const Outline> clip;
    std::shared_ptr<const Painted> shape;
    std::vector<Figure> inner;
    Rect reach; // nothing of it is painted beyond this; in its own coordinates

    Rect box() const; // what its shapes and their strokes cover, in the coordinates of the group around it
    bool hasShade() const;
    bool hasRoomAt(Point outside) const; // something is drawn clear there, for the finger
    void paint(_cairo_surface* surface, const Rect& area) const; // that area of it replaces all that the surface held
};
