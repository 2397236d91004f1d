#include "display/Outline.h"

#include "display/SvgTree.h"

#include <cairo.h>

#include <stdexcept>

namespace {

struct Span {
    double least = HUGE_VAL, most = -HUGE_VAL;

    void add(double at)
    {
        least = std::min(least, at);
        most = std::max(most, at);
    }
    // A curve reaches furthest at its ends, or where it turns.
    void addCurve(double a, double b, double c, double d)
    {
        add(d);
        if (std::min(b, c) >= least && std::max(b, c) <= most)
            return;
        const double square = d - a + 3 * (b - c), linear = 2 * (a - 2 * b + c), constant = b - a;
        const double root = std::sqrt(linear * linear - 4 * square * constant), q = -(linear + std::copysign(root, linear)) / 2;
        for (const double t : {q / square, constant / q})
            if (const double s = 1 - t; t > 0 && t < 1)
                add(s * s * s * a + 3 * s * t * (s * b + t * c) + t * t * t * d);
    }
};

}

void Outline::move(Point to)
{
    steps_.push_back(Step::move);
    put(to);
}

void Outline::line(Point to)
{
    steps_.push_back(Step::line);
    put(to);
}

void Outline::curve(Point first, Point second, Point to)
{
    steps_.push_back(Step::curve);
    for (const Point point : {first, second, to})
        put(point);
}

void Outline::close()
{
    steps_.push_back(Step::close);
}

void Outline::add(const Outline& other, const Matrix& place)
{
    steps_.insert(steps_.end(), other.steps_.begin(), other.steps_.end());
    for (const Point point : other.points_)
        put(place.apply(point));
}

// Along a circle, a curve for each quarter.
void Outline::round(const Matrix& ofUnitCircle, double from, double by)
{
    const int curves = std::max(1, int(std::ceil(std::abs(by) / M_PI_2 - 1e-3)));
    const double step = by / curves, handle = 4 * std::tan(step / 4) / 3;
    Point a {std::cos(from), std::sin(from)};
    for (int i = 1; i <= curves; ++i) {
        const Point b {std::cos(from + i * step), std::sin(from + i * step)};
        curve(ofUnitCircle.apply(Point {a.x - handle * a.y, a.y + handle * a.x}),
            ofUnitCircle.apply(Point {b.x + handle * b.y, b.y - handle * b.x}), ofUnitCircle.apply(b));
        a = b;
    }
}

void Outline::arc(Point from, Point radius, double degrees, bool large, bool clockwise, Point to)
{
    if (from == to)
        return;
    if (radius.x == 0 || radius.y == 0)
        return line(to);
    // Where the ellipse is a circle. One that is too small to reach from end to end grows.
    const Matrix ellipse = Matrix::of(0, 0, std::abs(radius.x), std::abs(radius.y), degrees), back = ellipse.inverse();
    const Point a = back.apply(from), b = back.apply(to), half {(b.x - a.x) / 2, (b.y - a.y) / 2};
    const double chord = std::hypot(half.x, half.y), size = std::max(1.0, chord);
    const double aside = std::sqrt((size - chord) * (size + chord)) / chord * (large == clockwise ? -1 : 1);
    const Point centre {a.x + half.x - aside * half.y, a.y + half.y + aside * half.x};
    const double start = std::atan2(a.y - centre.y, a.x - centre.x);
    double by = std::atan2(b.y - centre.y, b.x - centre.x) - start;
    if (clockwise != (by > 0))
        by += clockwise ? 2 * M_PI : -2 * M_PI;
    round(ellipse * Matrix {size, 0, 0, size, centre.x, centre.y}, start, by);
}

Outline Outline::ofEllipse(Point centre, Point radius)
{
    Outline outline;
    if (radius.x <= 0 || radius.y <= 0)
        return outline;
    outline.move({centre.x + radius.x, centre.y});
    outline.round({radius.x, 0, 0, radius.y, centre.x, centre.y}, 0, 2 * M_PI);
    outline.close();
    return outline;
}

Outline Outline::ofRect(const Rect& rect, Point corner)
{
    Outline outline;
    if (rect.empty())
        return outline;
    const bool rounded = corner.x > 0 && corner.y > 0;
    const double x = rounded ? std::min(corner.x, rect.width / 2) : 0, y = rounded ? std::min(corner.y, rect.height / 2) : 0;
    const Point starts[]
        = {{rect.right() - x, rect.y}, {rect.right(), rect.bottom() - y}, {rect.x + x, rect.bottom()}, {rect.x, rect.y + y}};
    const Point centres[]
        = {{starts[0].x, starts[3].y}, {starts[0].x, starts[1].y}, {starts[2].x, starts[1].y}, {starts[2].x, starts[3].y}};
    outline.move({rect.x + x, rect.y});
    for (int side = 0; side < 4; ++side) {
        outline.line(starts[side]);
        if (rounded)
            outline.round({x, 0, 0, y, centres[side].x, centres[side].y}, (side - 1) * M_PI_2, M_PI_2);
    }
    outline.close();
    return outline;
}

Outline Outline::ofPath(std::string_view data)
{
    Outline outline;
    SvgNumbers numbers(data);
    Point at, start, handle; // the last one, which a smooth curve mirrors
    char command = 0, before = 0;
    while (!numbers.ended()) {
        if (const char letter = numbers.letter())
            command = letter;
        else if (before == 'm')
            command = command == 'm' ? 'l' : 'L';
        else if (before == 'z')
            command = 0;
        const char kind = char(std::tolower(command));
        const Point origin = command == kind ? at : Point {};
        const auto point = [&] { return Point {origin.x + numbers.next(), origin.y + numbers.next()}; };
        const auto mirrored = [&](char sharp, char smooth) {
            return before == sharp || before == smooth ? Point {2 * at.x - handle.x, 2 * at.y - handle.y} : at;
        };
        const auto towardsHandle = [&](Point end) { return Point {(end.x + 2 * handle.x) / 3, (end.y + 2 * handle.y) / 3}; };
        const Point from = at;
        switch (before || kind == 'm' ? kind : 0) {
        case 'm':
            outline.move(start = at = point());
            break;
        case 'l':
            outline.line(at = point());
            break;
        case 'h':
            outline.line(at = {origin.x + numbers.next(), at.y});
            break;
        case 'v':
            outline.line(at = {at.x, origin.y + numbers.next()});
            break;
        case 'c':
        case 's': {
            const Point first = kind == 'c' ? point() : mirrored('c', 's');
            handle = point();
            outline.curve(first, handle, at = point());
            break;
        }
        case 'q':
        case 't':
            handle = kind == 'q' ? point() : mirrored('q', 't');
            at = point();
            outline.curve(towardsHandle(from), towardsHandle(at), at);
            break;
        case 'a': {
            const Point radius {numbers.next(), numbers.next()};
            const double degrees = numbers.next();
            const bool large = numbers.flag(), clockwise = numbers.flag();
            outline.arc(from, radius, degrees, large, clockwise, at = point());
            break;
        }
        case 'z':
            outline.close();
            at = start;
            break;
        default:
            throw std::runtime_error("\"" + std::string(data) + "\" is no path");
        }
        before = kind;
    }
    return outline;
}

Rect Outline::box() const
{
    Span x, y;
    const Corner *point = points_.data(), *start = point, *at = point;
    for (const Step step : steps_) {
        if (step == Step::close) {
            at = start;
        } else if (step == Step::curve) {
            x.addCurve(at->x, point[0].x, point[1].x, point[2].x);
            y.addCurve(at->y, point[0].y, point[1].y, point[2].y);
            at = (point += 3) - 1;
        } else {
            x.add(point->x);
            y.add(point->y);
            start = step == Step::move ? point : start;
            at = point++;
        }
    }
    return empty() ? Rect {} : Rect {x.least, y.least, x.most - x.least, y.most - y.least};
}

void Outline::trace(cairo_t* cairo) const
{
    const Corner* point = points_.data();
    for (const Step step : steps_) {
        if (step == Step::close) {
            cairo_close_path(cairo);
        } else if (step == Step::curve) {
            cairo_curve_to(cairo, point[0].x, point[0].y, point[1].x, point[1].y, point[2].x, point[2].y);
            point += 3;
        } else {
            (step == Step::move ? cairo_move_to : cairo_line_to)(cairo, point->x, point->y);
            ++point;
        }
    }
}
