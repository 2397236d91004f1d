/*
 * Paints a tree of figures with cairo, and measures it. Painting cuts a large surface into bands,
 * each with a painter of its own that goes down the tree: a figure joins its place to the matrix
 * from outside, narrows the part that may be painted, and goes either straight onto the surface or
 * first onto a separate sheet. The figures are only read meanwhile, so that the bands can run side
 * by side.
 */
#include "display/Figure.h"

#include "platform/Background.h"

#include <cairo.h>

#include <cstring>

namespace {

using Pen = std::unique_ptr<cairo_t, decltype(&cairo_destroy)>;

void setStroke(cairo_t* cairo, const Figure::Stroke& stroke)
{
    // Both tables are indexed by the enums of Figure::Stroke and have to keep their order.
    constexpr cairo_line_cap_t ends[] = {CAIRO_LINE_CAP_BUTT, CAIRO_LINE_CAP_ROUND, CAIRO_LINE_CAP_SQUARE};
    constexpr cairo_line_join_t corners[] = {CAIRO_LINE_JOIN_MITER, CAIRO_LINE_JOIN_ROUND, CAIRO_LINE_JOIN_BEVEL};
    cairo_set_line_width(cairo, stroke.width);
    cairo_set_miter_limit(cairo, stroke.longestPoint);
    cairo_set_line_cap(cairo, ends[int(stroke.ends)]);
    cairo_set_line_join(cairo, corners[int(stroke.corners)]);
    cairo_set_dash(cairo, stroke.dashes.data(), int(stroke.dashes.size()), stroke.firstDash);
}

Rect strokeBox(const Figure::Painted& shape)
{
    // Measuring needs a pen but no pixels, so the surface is empty. The pen holds its own
    // reference to it, which is why it can be given up at once.
    cairo_surface_t* const nowhere = cairo_image_surface_create(CAIRO_FORMAT_A8, 0, 0);
    const Pen pen(cairo_create(nowhere), cairo_destroy);
    cairo_surface_destroy(nowhere);
    setStroke(pen.get(), shape.stroke);
    shape.outline.trace(pen.get());
    double left = 0, top = 0, right = 0, bottom = 0;
    cairo_stroke_extents(pen.get(), &left, &top, &right, &bottom);
    return {left, top, right - left, bottom - top};
}

Rect wholePixels(const Rect& rect)
{
    // The width counts from the rounded left side: 1.2 to 3.1 becomes 1 to 4, a width of 3.
    // Rounding the width by itself could lose the last column.
    const double x = std::floor(rect.x), y = std::floor(rect.y);
    return {x, y, std::ceil(rect.right()) - x, std::ceil(rect.bottom()) - y};
}

class Painter {
public:
    explicit Painter(cairo_surface_t* surface)
        : pen_(cairo_create(surface), cairo_destroy)
        , cairo_(pen_.get())
    {
    }

    // `seen` is the part of the device that may be painted.
    void paint(const Figure& figure, const Matrix& outer, Rect seen)
    {
        const Matrix toDevice = outer * figure.place;
        seen = overlap(seen, wholePixels(toDevice.apply(figure.reach)));
        if (seen.empty() || figure.opacity <= 0 || toDevice.flat())
            return;
        // With a single fill or line, the opacity can go into its colour. Where several things may
        // lie on each other, that would let the lower ones show through the upper, so they are
        // first painted in full and then faded as one.
        const bool overlaps = !figure.shape || (figure.shape->fill && figure.shape->line);
        if (figure.clip || (figure.opacity < 1 && overlaps))
            paintApart(figure, toDevice, seen);
        else
            paintInside(figure, toDevice, seen, figure.opacity);
    }

private:
    void use(const Matrix& m)
    {
        const cairo_matrix_t matrix {m.a, m.b, m.c, m.d, m.tx, m.ty};
        cairo_set_matrix(cairo_, &matrix);
    }

    // On a sheet of its own, no larger than the figure, which is then laid on as one.
    void paintApart(const Figure& figure, const Matrix& toDevice, const Rect& seen)
    {
        cairo_save(cairo_);
        // `seen` is in device pixels, so the rectangle is laid under the plain matrix. It also
        // keeps the sheet small.
        use({});
        cairo_rectangle(cairo_, seen.x, seen.y, seen.width, seen.height);
        cairo_clip(cairo_);
        cairo_push_group(cairo_);
        paintInside(figure, toDevice, seen, 1);
        cairo_pop_group_to_source(cairo_);
        if (figure.clip) {
            // The sheet became the source under the earlier matrix and stays where it is; this one
            // only places the clip, which is in the figure's own coordinates. The restore at the
            // end takes both the matrix and the clip away.
            use(toDevice);
            figure.clip->trace(cairo_);
            cairo_set_fill_rule(cairo_, CAIRO_FILL_RULE_WINDING);
            cairo_clip(cairo_);
        }
        cairo_paint_with_alpha(cairo_, figure.opacity);
        cairo_restore(cairo_);
    }

    void paintInside(const Figure& figure, const Matrix& toDevice, const Rect& seen, double alpha)
    {
        // Alpha is not handed on: a group without a shape that is partly clear was sent through
        // paintApart() and fades there.
        for (const Figure& one : figure.inner)
            paint(one, toDevice, seen);
        if (!figure.shape)
            return;
        const Figure::Painted& shape = *figure.shape;
        const auto with = [&](const std::optional<Figure::Paint>& paint, void (*draw)(cairo_t*)) {
            const auto trace = [&] {
                shape.outline.trace(cairo_);
                draw(cairo_);
            };
            if (!paint)
                return;
            if (paint->gradient)
                return paint->gradient->paint(cairo_, toDevice * paint->place, seen, paint->alpha * alpha, trace);
            // 0xff8000 gives 255, 128 and 0, so 1, about 0.5 and 0.
            const auto part = [&](int shift) { return (paint->color >> shift & 255) / 255.0; };
            cairo_set_source_rgba(cairo_, part(16), part(8), part(0), paint->alpha * alpha);
            trace();
        };
        // Set after the inner figures, since they leave their own matrices in the pen.
        use(toDevice);
        cairo_set_fill_rule(cairo_, shape.evenOdd ? CAIRO_FILL_RULE_EVEN_ODD : CAIRO_FILL_RULE_WINDING);
        if (shape.line)
            setStroke(cairo_, shape.stroke);
        if (shape.stroke.beneathFill)
            with(shape.line, cairo_stroke);
        with(shape.fill, cairo_fill);
        if (!shape.stroke.beneathFill)
            with(shape.line, cairo_stroke);
    }

    const Pen pen_;
    cairo_t* const cairo_;
};

}

Rect Figure::box() const
{
    Rect all = shape ? shape->outline.box() : Rect {};
    if (shape && shape->line)
        all = around(all, strokeBox(*shape));
    // What already lies within the box by its reach cannot make it larger, which saves measuring
    // its strokes.
    for (const Figure& one : inner)
        if (!one.shade && !all.holds(one.place.apply(one.reach)))
            all = around(all, one.box());
    return all.empty() ? Rect {} : place.apply(all);
}

bool Figure::hasShade() const
{
    return shade || std::ranges::any_of(inner, &Figure::hasShade);
}

bool Figure::hasRoomAt(Point outside) const
{
    // A flat place has no inverse, and nobody can touch what has no surface.
    if (place.flat())
        return false;
    const Point own = place.inverse().apply(outside);
    // It is the box of the clear shape that counts, not its exact outline.
    const bool clear = shape && shape->fill && shape->fill->alpha == 0 && !shape->line;
    return (clear && shape->outline.box().contains(own))
        || std::ranges::any_of(inner, [&](const Figure& one) { return one.hasRoomAt(own); });
}

// A large one in bands, side by side.
void Figure::paint(cairo_surface_t* surface, const Rect& area) const
{
    constexpr int bandPixels = 100'000, mostBands = 8;
    const int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
    // 1000 by 350 pixels make 3 bands. They start at rows 0, 116 and 233, each where the one
    // before ends, so that no row is left out or painted twice.
    const int stride = cairo_image_surface_get_stride(surface), bands = std::clamp(width * height / bandPixels, 1, mostBands);
    const double x = width / area.width, y = height / area.height;
    unsigned char* const data = cairo_image_surface_get_data(surface);
    const auto paintBand = [&](int band) {
        const int top = height * band / bands, rows = height * (band + 1) / bands - top;
        cairo_surface_t* const part
            = cairo_image_surface_create_for_data(data + std::ptrdiff_t(top) * stride, CAIRO_FORMAT_ARGB32, width, rows, stride);
        // Each band clears and paints its own rows of the shared memory, and no others.
        std::memset(cairo_image_surface_get_data(part), 0, std::size_t(rows * stride));
        // Moves the corner of the area to the corner of the band: after scaling, the band's first
        // row becomes row 0.
        Painter(part).paint(*this, {x, 0, 0, y, -area.x * x, -area.y * y - top}, {0, 0, double(width), double(rows)});
        cairo_surface_destroy(part);
    };
    if (bands > 1)
        sideBySide(bands, paintBand);
    else
        paintBand(0);
    // The bands wrote to the memory through other surfaces, which this one cannot notice by
    // itself.
    cairo_surface_mark_dirty(surface);
}
