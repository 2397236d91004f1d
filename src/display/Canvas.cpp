#include "display/Canvas.h"

#include "display/PixelsCanvas.h"

#include <cairo.h>

Canvas::Canvas(double density, const Rect& area)
    : density_(density)
    , layers_ {{{1, 0, 0, 1, 0, 0}, 1, area}}
{
}

void Canvas::show(Pixels& pixels, const Rect& rect)
{
    if (shows(rect))
        put(pixels, rect, layers_.back());
}

double Canvas::sharpness() const
{
    const Point along = sharpnessAlong();
    return std::max(along.x, along.y);
}

Point Canvas::sharpnessAlong() const
{
    const Matrix& m = layers_.back().matrix;
    return {density_ * std::hypot(m.a, m.b), density_ * std::hypot(m.c, m.d)};
}

void Canvas::enter(const Matrix& place, double alpha)
{
    const Layer& outer = layers_.back();
    layers_.push_back({outer.matrix * place, outer.alpha * std::clamp(alpha, 0.0, 1.0), outer.clip});
}

void Canvas::clip(const Rect& rect)
{
    Layer& layer = layers_.back();
    layer.clip = overlap(layer.clip, layer.matrix.apply(rect));
}

void Canvas::leave()
{
    layers_.pop_back();
}

bool Canvas::nothingShows() const
{
    return layers_.back().clip.empty() || layers_.back().alpha <= 0 || layers_.back().matrix.flat();
}

Rect Canvas::seen() const
{
    const Layer& layer = layers_.back();
    return layer.matrix.flat() ? Rect {} : layer.matrix.inverse().apply(layer.clip);
}

bool Canvas::shows(const Rect& rect) const
{
    const Layer& layer = layers_.back();
    return layer.alpha > 0 && !overlap(layer.clip, layer.matrix.apply(rect)).empty();
}

namespace {

constexpr double mostPixels = 4096; // a side

int pixelsFor(double units, double scale)
{
    return static_cast<int>(std::clamp(std::ceil(units * scale - 1e-6), 1.0, mostPixels));
}

}

double scaleFor(const Rect& area, double wanted)
{
    return std::min(wanted, mostPixels / std::max({area.width, area.height, 1.0}));
}

// Inside a picture, the canvas' own coordinates are pixels.
PixelsCanvas::PixelsCanvas(const Rect& area, double scale)
    : Canvas(1, {0, 0, mostPixels, mostPixels})
    , pixels_(make<Pixels>(pixelsFor(area.width, scale), pixelsFor(area.height, scale)))
{
    enter({scale, 0, 0, scale, -area.x * scale, -area.y * scale}, 1);
    clip(area);
}

void PixelsCanvas::put(Pixels& pixels, const Rect& rect, const Layer& layer)
{
    cairo_t* cairo = cairo_create(pixels_->surface());
    cairo_rectangle(cairo, layer.clip.x, layer.clip.y, layer.clip.width, layer.clip.height);
    cairo_clip(cairo);
    const Matrix& m = layer.matrix;
    const cairo_matrix_t matrix {m.a, m.b, m.c, m.d, m.tx, m.ty};
    cairo_transform(cairo, &matrix);
    cairo_translate(cairo, rect.x, rect.y);
    cairo_scale(cairo, rect.width / pixels.width(), rect.height / pixels.height());
    cairo_set_source_surface(cairo, pixels.surface(), 0, 0);
    cairo_pattern_set_filter(cairo_get_source(cairo), CAIRO_FILTER_GOOD);
    if (pixels.width() == 1 && pixels.height() == 1) { // a plain colour has sharp edges
        cairo_pattern_set_extend(cairo_get_source(cairo), CAIRO_EXTEND_PAD);
        cairo_rectangle(cairo, 0, 0, 1, 1);
        cairo_clip(cairo);
    }
    cairo_paint_with_alpha(cairo, layer.alpha);
    cairo_destroy(cairo);
}

void PixelsCanvas::keepWhere(const Pixels& mask)
{
    cairo_t* cairo = cairo_create(pixels_->surface());
    cairo_set_operator(cairo, CAIRO_OPERATOR_DEST_IN);
    cairo_set_source_surface(cairo, mask.surface(), 0, 0);
    cairo_paint(cairo);
    cairo_destroy(cairo);
}
