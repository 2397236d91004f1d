#include "display/Drawing.h"

#include "display/Canvas.h"
#include "display/SvgSource.h"

#include <cairo.h>

namespace {
// How many sizes of one drawing are kept. A drawing that grows on the screen needs one a picture.
constexpr std::size_t mostSizes = 4;
constexpr double finest = 4096;
}

Ink::Ink(std::shared_ptr<Source> source, std::string id) : source_(std::move(source)), id_(std::move(id))
{
    box_ = source_->measure(id_);
    const double reach = source_->reach(id_);
    area_ = {box_.x - reach, box_.y - reach, box_.width + 2 * reach, box_.height + 2 * reach};
}

Ref<Pixels> Ink::at(double scale)
{
    scale = std::min(scale, finest / std::max({area_.width, area_.height, 1.0}));
    const int key = static_cast<int>(std::lround(scale * 100));
    if (const auto found = made_.find(key); found != made_.end())
        return found->second;
    if (made_.size() >= mostSizes)
        made_.clear();
    return made_[key] = source_->draw(id_, area_, key / 100.0);
}

bool Ink::covers(Point own)
{
    if (!shape_) {
        shape_ = at(1);
        const unsigned char* const data = cairo_image_surface_get_data(shape_->surface());
        const std::ptrdiff_t size = std::ptrdiff_t(cairo_image_surface_get_stride(shape_->surface())) * shape_->height();
        clear_ = std::all_of(data, data + size, [](unsigned char byte) { return byte == 0; });
    }
    if (clear_)
        return true;
    const int x = int(own.x - area_.x), y = int(own.y - area_.y);
    if (x < 0 || y < 0 || x >= shape_->width() || y >= shape_->height())
        return false;
    const auto* row = reinterpret_cast<const std::uint32_t*>(
        cairo_image_surface_get_data(shape_->surface()) + std::ptrdiff_t(y) * cairo_image_surface_get_stride(shape_->surface()));
    return row[x] >> 24 != 0;
}

void Drawing::paint(Canvas& canvas)
{
    const double scale = canvas.sharpness();
    if (scale <= 0 || ink_->box().empty())
        return;
    const Ref<Pixels> pixels = ink_->at(scale);
    canvas.show(*pixels, ink_->area());
}
