#pragma once

#include "display/Geometry.h"

#include <string_view>
#include <vector>

struct _cairo;

// The lines and curves of a shape.
class Outline {
public:
    static Outline ofPath(std::string_view data); // the "d" of an SVG path; throws when it cannot be read
    static Outline ofRect(const Rect& rect, Point corner);
    static Outline ofEllipse(Point centre, Point radius);

    void move(Point to);
    void line(Point to);
    void curve(Point first, Point second, Point to);
    void close();
    void add(const Outline& other, const Matrix& place);

    bool empty() const { return steps_.size() < 2; }
    Rect box() const;
    void trace(_cairo* cairo) const; // adds it to the current path

private:
    enum class Step : char { move, line, curve, close };
    struct Corner {
        float x, y;
        operator Point() const { return {x, y}; }
    };
    void put(Point point) { points_.push_back({float(point.x), float(point.y)}); }
    void arc(Point from, Point radius, double degrees, bool large, bool clockwise, Point to);
    void round(const Matrix& ofUnitCircle, double from, double by);

    std::vector<Step> steps_;
    std::vector<Corner> points_;
};
