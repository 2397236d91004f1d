#include "display/Drawing.h"

#include "display/Figure.h"
#include "display/PixelCache.h"
#include "display/PixelsCanvas.h"
#include "platform/Background.h"

#include <cairo.h>

namespace {
constexpr double furthest = 32; // how far shades may draw beyond the shapes
}

Ink::Ink(Figure figure, std::optional<Rect> box)
    : figure_(std::make_shared<const Figure>(std::move(figure)))
    , reach_(figure_->hasShade() ? furthest : 0)
    , box_(box)
{
}

Ink::Ink(const Rect& guide)
    : box_(guide)
{
}

Ink::~Ink()
{
    for (const auto& [size, pixels] : made_)
        pixelCache::forget(pixels.peek());
    for (const auto& [size, pixels] : stretched_)
        pixelCache::forget(pixels.peek());
}

const Rect& Ink::box() const
{
    if (!box_)
        box_ = figure_->box();
    return *box_;
}

Rect Ink::area() const
{
    const Rect& own = box();
    return {own.x - reach_, own.y - reach_, own.width + 2 * reach_, own.height + 2 * reach_};
}

Ink::Size Ink::sizeAt(Point scale) const
{
    const double finest = std::max(scale.x, scale.y), fitting = scaleFor(area(), finest) / finest;
    const auto pixels = [fitting](double units, double scale) { return std::max(1, int(std::lround(units * scale * fitting))); };
    return {pixels(area().width, scale.x), pixels(area().height, scale.y)};
}

Ref<Pixels> Ink::keep(const Ref<Pixels>& pixels)
{
    pixels->touched();
    made_[{pixels->width(), pixels->height()}] = pixels;
    std::erase_if(made_, [](const auto& entry) { return !entry.second; });
    return pixelCache::used(pixels);
}

Ref<Pixels> Ink::at(Point scale)
{
    const Size size = sizeAt(scale);
    if (const Ref<Pixels> found = made_[size].lock())
        return pixelCache::used(found);
    const Ref<Pixels> fresh = Pixels::uncleared(size[0], size[1]);
    figure_->paint(fresh->surface(), area());
    return keep(fresh);
}

void Ink::atLater(Point scale, std::function<void(const Ref<Pixels>&)> then)
{
    const Size size = sizeAt(scale);
    if (const Ref<Pixels> found = made_[size].lock())
        return then(found);
    const Ref<Pixels> fresh = Pixels::uncleared(size[0], size[1]);
    const Task draw = [figure = figure_, surface = fresh->surface(), area = area()] { figure->paint(surface, area); };
    inBackground(draw, [self = Ref(this), size, fresh, then = std::move(then)] {
        const Ref<Pixels> meanwhile = self->made_[size].lock();
        then(meanwhile ? meanwhile : self->keep(fresh));
    });
}

Ref<Pixels> Ink::stretched(int width, int height, const Edges& edges, double scale)
{
    Weak<Pixels>& made = stretched_[{width, height, static_cast<int>(std::lround(scale * 100))}];
    if (const Ref<Pixels> found = made.lock())
        return pixelCache::used(found);
    const Ref<Pixels> whole = at({scale, scale}), pixels = pixelCache::used(make<Pixels>(width, height));
    made = pixels;
    // Along each direction: where the three stretches begin in the drawing and in the picture.
    struct Cuts {
        std::array<double, 4> from, to;
    };
    const auto cuts = [scale](double before, double behind, int own, int wanted) {
        before = std::round(before * scale);
        behind = std::round(behind * scale);
        const double shrink = std::min(1.0, wanted / std::max(1.0, before + behind));
        return Cuts {{0, before, own - behind, double(own)}, {0, before * shrink, wanted - behind * shrink, double(wanted)}};
    };
    const Cuts x = cuts(edges.left + reach_, edges.right + reach_, whole->width(), width);
    const Cuts y = cuts(edges.top + reach_, edges.bottom + reach_, whole->height(), height);
    cairo_t* const cairo = cairo_create(pixels->surface());
    for (std::size_t row = 0; row < 3; ++row)
        for (std::size_t column = 0; column < 3; ++column) {
            const Rect from {x.from[column], y.from[row], x.from[column + 1] - x.from[column], y.from[row + 1] - y.from[row]};
            const Rect to {x.to[column], y.to[row], x.to[column + 1] - x.to[column], y.to[row + 1] - y.to[row]};
            if (from.empty() || to.empty())
                continue;
            cairo_surface_t* const piece
                = cairo_surface_create_for_rectangle(whole->surface(), from.x, from.y, from.width, from.height);
            cairo_save(cairo);
            cairo_rectangle(cairo, to.x, to.y, to.width, to.height);
            cairo_clip(cairo);
            cairo_translate(cairo, to.x, to.y);
            cairo_scale(cairo, to.width / from.width, to.height / from.height);
            cairo_set_source_surface(cairo, piece, 0, 0);
            cairo_pattern_set_extend(cairo_get_source(cairo), CAIRO_EXTEND_PAD);
            cairo_pattern_set_filter(cairo_get_source(cairo), CAIRO_FILTER_BILINEAR); // what is stretched is even
            cairo_paint(cairo);
            cairo_restore(cairo);
            cairo_surface_destroy(piece);
        }
    cairo_destroy(cairo);
    pixels->touched();
    std::erase_if(stretched_, [](const auto& entry) { return !entry.second; });
    return pixels;
}

bool Ink::covers(Point own)
{
    if (guide() || figure_->hasRoomAt(own))
        return true;
    const Ref<Pixels> shape = at({1, 1});
    if (!clear_) {
        const unsigned char* const data = cairo_image_surface_get_data(shape->surface());
        const std::ptrdiff_t size = std::ptrdiff_t(cairo_image_surface_get_stride(shape->surface())) * shape->height();
        clear_ = std::all_of(data, data + size, [](unsigned char byte) { return byte == 0; });
    }
    if (*clear_)
        return true;
    const int x = int(own.x - area().x), y = int(own.y - area().y);
    if (x < 0 || y < 0 || x >= shape->width() || y >= shape->height())
        return false;
    const auto* row = reinterpret_cast<const std::uint32_t*>(
        cairo_image_surface_get_data(shape->surface()) + std::ptrdiff_t(y) * cairo_image_surface_get_stride(shape->surface()));
    return row[x] >> 24 != 0;
}

void Drawing::paint(Canvas& canvas)
{
    const Point scale = canvas.sharpnessAlong();
    if (scale.x <= 0 || scale.y <= 0 || ink_->box().empty() || ink_->guide())
        return;
    if (edges_.any() && parent()) {
        const double scaleX = std::abs(parent()->scaleX()), scaleY = std::abs(parent()->scaleY());
        if (scaleX != 1 || scaleY != 1) {
            paintStretched(canvas, scaleX, scaleY);
            return;
        }
    }
    const Point drawnAt = scale_.toDraw(scale);
    if (canvas.takesUndrawn(*ink_, drawnAt))
        return;
    shown_ = ink_->at(drawnAt);
    canvas.show(*shown_, ink_->area());
}

void Drawing::ticked()
{
    if (scale_.settles())
        changed();
}

void Drawing::paintStretched(Canvas& canvas, double scaleX, double scaleY)
{
    // The part's own stretch is taken out of the scale, so that edges have the size that they have elsewhere.
    const Rect& box = ink_->box();
    const double reachX = box.x - ink_->area().x, reachY = box.y - ink_->area().y;
    const Rect wanted {0, 0, box.width * scaleX + 2 * reachX, box.height * scaleY + 2 * reachY};
    const double scale = scaleFor(wanted, canvas.sharpness() / std::max(scaleX, scaleY));
    const int width = int(std::lround(wanted.width * scale)), height = int(std::lround(wanted.height * scale));
    if (width < 1 || height < 1)
        return;
    shown_ = ink_->stretched(width, height, edges_, scale);
    canvas.show(*shown_,
        {box.x - reachX / scaleX, box.y - reachY / scaleY, box.width + 2 * reachX / scaleX, box.height + 2 * reachY / scaleY});
}
