/*
 * Value types for points, boxes and affine transforms, with y growing downwards. Boxes are kept as
 * corner and size, and around and overlap combine them; a Matrix moves points and boxes, and its
 * product puts one place inside another. inverse() divides by the determinant that flat() tests,
 * so ask flat() first.
 */
#pragma once

#include <algorithm>
#include <cmath>

struct Point {
    double x = 0;
    double y = 0;
    friend bool operator==(const Point&, const Point&) = default;
};

struct Rect {
    double x = 0;
    double y = 0;
    double width = 0;
    double height = 0;

    double right() const { return x + width; }
    double bottom() const { return y + height; }
    bool empty() const { return width <= 0 || height <= 0; }
    // Right and bottom edges lie outside, so a point on the border of two adjoining boxes belongs
    // to one of them only.
    bool contains(Point p) const { return p.x >= x && p.x < right() && p.y >= y && p.y < bottom(); }
    bool holds(const Rect& r) const { return r.x >= x && r.y >= y && r.right() <= right() && r.bottom() <= bottom(); }
    friend bool operator==(const Rect&, const Rect&) = default;
};

// The smallest rectangle around both; an empty one adds nothing.
inline Rect around(const Rect& a, const Rect& b)
{
    if (a.empty())
        return b;
    if (b.empty())
        return a;
    const double x = std::min(a.x, b.x);
    const double y = std::min(a.y, b.y);
    return {x, y, std::max(a.right(), b.right()) - x, std::max(a.bottom(), b.bottom()) - y};
}

inline Rect overlap(const Rect& a, const Rect& b)
{
    const double x = std::max(a.x, b.x);
    const double y = std::max(a.y, b.y);
    // Boxes that miss each other give size 0 and not a negative one: x from 0 to 10 against 20 to
    // 25 gives x = 20 and width 0, so empty() holds.
    return {x, y, std::max(0.0, std::min(a.right(), b.right()) - x), std::max(0.0, std::min(a.bottom(), b.bottom()) - y)};
}

// x' = a x + c y + tx, y' = b x + d y + ty
struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    static Matrix of(double x, double y, double scaleX, double scaleY, double degrees)
    {
        if (degrees == 0)
            return {scaleX, 0, 0, scaleY, x, y};
        const double angle = degrees * M_PI / 180;
        const double cosine = std::cos(angle), sine = std::sin(angle);
        return {scaleX * cosine, scaleX * sine, -scaleY * sine, scaleY * cosine, x, y};
    }

    Point apply(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }

    Rect apply(const Rect& r) const
    {
        // All four corners are needed, as turning or a negative scale can make any of them the
        // outermost: a unit square turned by 45 degrees gets a box 1.41 wide.
        const Point p1 = apply(Point {r.x, r.y}), p2 = apply(Point {r.right(), r.y});
        const Point p3 = apply(Point {r.x, r.bottom()}), p4 = apply(Point {r.right(), r.bottom()});
        const double left = std::min({p1.x, p2.x, p3.x, p4.x}), top = std::min({p1.y, p2.y, p3.y, p4.y});
        return {left, top, std::max({p1.x, p2.x, p3.x, p4.x}) - left, std::max({p1.y, p2.y, p3.y, p4.y}) - top};
    }

    // First the inner one, then this.
    Matrix operator*(const Matrix& in) const
    {
        return {a * in.a + c * in.b, b * in.a + d * in.b, a * in.c + c * in.d, b * in.c + d * in.d, a * in.tx + c * in.ty + tx,
            b * in.tx + d * in.ty + ty};
    }

    friend bool operator==(const Matrix&, const Matrix&) = default;
    bool flat() const { return a * d - b * c == 0; } // something was scaled to nothing
    Matrix inverse() const
    {
        // Doubling with a shift of 10 has area 4 and inverts to a factor of 0.5 and a shift of (0
        // - 2 * 10) / 4 = -5, so 30 goes back to 10.
        const double area = a * d - b * c;
        return {d / area, -b / area, -c / area, a / area, (c * ty - d * tx) / area, (b * tx - a * ty) / area};
    }
};
