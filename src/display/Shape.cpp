#include "display/Shape.h"

#include "display/PixelsCanvas.h"

#include <cairo.h>

namespace {

std::vector<Point> arc(Point centre, double radius, double fromDegrees, double toDegrees)
{
    const int steps = std::max(2, int(std::ceil(std::abs(toDegrees - fromDegrees) / 6)));
    std::vector<Point> points;
    for (int i = 0; i <= steps; ++i) {
        const double angle = (fromDegrees + (toDegrees - fromDegrees) * i / steps - 90) * M_PI / 180;
        points.push_back({centre.x + radius * std::cos(angle), centre.y + radius * std::sin(angle)});
    }
    return points;
}

std::vector<Point> outline(const Rect& r, double corner)
{
    corner = std::min({corner, r.width / 2, r.height / 2});
    if (corner <= 0)
        return {{r.x, r.y}, {r.right(), r.y}, {r.right(), r.bottom()}, {r.x, r.bottom()}};
    std::vector<Point> points;
    const Point centres[] = {{r.right() - corner, r.y + corner}, {r.right() - corner, r.bottom() - corner},
        {r.x + corner, r.bottom() - corner}, {r.x + corner, r.y + corner}};
    for (int i = 0; i < 4; ++i)
        for (const Point& point : arc(centres[i], corner, i * 90, i * 90 + 90))
            points.push_back(point);
    return points;
}

Rect boxOf(const std::vector<Point>& points, double thickness)
{
    if (points.empty())
        return {};
    double left = points[0].x, right = left, top = points[0].y, bottom = top;
    for (const Point& p : points) {
        left = std::min(left, p.x);
        right = std::max(right, p.x);
        top = std::min(top, p.y);
        bottom = std::max(bottom, p.y);
    }
    return {left - thickness / 2, top - thickness / 2, right - left + thickness, bottom - top + thickness};
}

// One colour is painted many times faster than a gradient of it.
void setSource(cairo_t* cairo, const std::vector<Shape::Stop>& stops, const Rect& box, bool downwards)
{
    const auto part = [](const Shape::Stop& stop, int shift) { return (stop.paint.color >> shift & 255) / 255.0; };
    if (stops.size() == 1)
        return cairo_set_source_rgba(cairo, part(stops[0], 16), part(stops[0], 8), part(stops[0], 0), stops[0].paint.alpha);
    cairo_pattern_t* const pattern = downwards ? cairo_pattern_create_linear(0, box.y, 0, box.bottom())
                                               : cairo_pattern_create_linear(box.x, 0, box.right(), 0);
    for (const Shape::Stop& stop : stops)
        cairo_pattern_add_color_stop_rgba(pattern, stop.at, part(stop, 16), part(stop, 8), part(stop, 0), stop.paint.alpha);
    cairo_set_source(cairo, pattern);
    cairo_pattern_destroy(pattern);
}

}

void Shape::clear()
{
    pieces_.clear();
    drawn_ = nullptr;
    resized();
}

void Shape::addPiece(Piece piece)
{
    piece.box = boxOf(piece.points, piece.thickness);
    pieces_.push_back(std::move(piece));
    drawn_ = nullptr;
    resized();
}

void Shape::rect(const Rect& rect, Paint fill, double corner)
{
    addPiece({outline(rect, corner), {{0, fill}}});
}

void Shape::gradient(const Rect& rect, std::vector<Stop> stops, bool downwards, double corner)
{
    addPiece({outline(rect, corner), std::move(stops), downwards});
}

void Shape::circle(Point centre, double radius, Paint fill)
{
    addPiece({arc(centre, radius, 0, 360), {{0, fill}}});
}

void Shape::fan(Point centre, double radius, double fromDegrees, double toDegrees, Paint fill)
{
    std::vector<Point> points = arc(centre, radius, fromDegrees, toDegrees);
    points.push_back(centre);
    addPiece({std::move(points), {{0, fill}}});
}

void Shape::polygon(std::vector<Point> points, Paint fill)
{
    addPiece({std::move(points), {{0, fill}}});
}

void Shape::line(std::vector<Point> points, Paint stroke, double thickness)
{
    addPiece({std::move(points), {{0, stroke}}, true, thickness});
}

Rect Shape::measure() const
{
    Rect all;
    for (const Piece& piece : pieces_)
        all = around(all, piece.box);
    return all;
}

bool Shape::Piece::isRect() const
{
    return points.size() == 4 && thickness == 0 && points[0].y == points[1].y && points[1].x == points[2].x
        && points[2].y == points[3].y && points[3].x == points[0].x;
}

bool Shape::fillsItsRect() const
{
    return pieces_.size() == 1 && pieces_[0].isRect();
}

bool Shape::covers(Point own) const
{
    for (const Piece& piece : pieces_) {
        if (piece.thickness > 0 ? piece.box.contains(own) : [&] {
                bool inside = false;
                for (std::size_t i = 0, j = piece.points.size() - 1; i < piece.points.size(); j = i++) {
                    const Point a = piece.points[i], b = piece.points[j];
                    if ((a.y > own.y) != (b.y > own.y) && own.x < (b.x - a.x) * (own.y - a.y) / (b.y - a.y) + a.x)
                        inside = !inside;
                }
                return inside;
            }())
            return true;
    }
    return false;
}

// A veil over the screen needs no memory of its size: each rectangle is one pixel, stretched.
void Shape::paintPlain(Canvas& canvas)
{
    for (Piece& piece : pieces_) {
        if (!piece.dot) {
            piece.dot = make<Pixels>(1, 1);
            cairo_t* const cairo = cairo_create(piece.dot->surface());
            setSource(cairo, piece.stops, piece.box, piece.downwards);
            cairo_paint(cairo);
            cairo_destroy(cairo);
            piece.dot->touched();
        }
        canvas.show(*piece.dot, piece.box);
    }
}

void Shape::paint(Canvas& canvas)
{
    const Rect area = extent();
    const double scale = scaleFor(area, canvas.sharpness());
    if (area.empty() || scale <= 0)
        return;
    constexpr double large = 256 * 256;
    if (area.width * area.height >= large
        && std::ranges::all_of(pieces_, [](const Piece& one) { return one.isRect() && one.stops.size() == 1; }))
        return paintPlain(canvas);
    if (!drawn_ || std::abs(drawnScale_ - scale) > scale * 0.01) {
        drawnScale_ = scale;
        drawn_ = make<Pixels>(int(std::ceil(area.width * scale)), int(std::ceil(area.height * scale)));
        cairo_t* const cairo = cairo_create(drawn_->surface());
        cairo_scale(cairo, drawn_->width() / area.width, drawn_->height() / area.height);
        cairo_translate(cairo, -area.x, -area.y);
        for (const Piece& piece : pieces_) {
            for (const Point& point : piece.points)
                cairo_line_to(cairo, point.x, point.y);
            setSource(cairo, piece.stops, piece.box, piece.downwards);
            if (piece.thickness > 0) {
                cairo_set_line_width(cairo, piece.thickness);
                cairo_set_line_cap(cairo, CAIRO_LINE_CAP_ROUND);
                cairo_set_line_join(cairo, CAIRO_LINE_JOIN_ROUND);
                cairo_stroke(cairo);
            } else {
                cairo_close_path(cairo);
                cairo_fill(cairo);
            }
        }
        cairo_destroy(cairo);
        drawn_->touched();
    }
    canvas.show(*drawn_, area);
}
