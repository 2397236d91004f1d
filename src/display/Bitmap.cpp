#include "display/Bitmap.h"

#include "display/Canvas.h"
#include "display/PixelsCanvas.h"

Bitmap::Bitmap(Ref<Pixels> pixels, double scale)
    : pixels_(std::move(pixels))
    , scale_(scale)
{
}

void Bitmap::pixels(Ref<Pixels> pixels, double scale)
{
    pixels_ = std::move(pixels);
    scale_ = scale;
    resized();
}

Rect Bitmap::measure() const
{
    return pixels_ ? Rect {0, 0, pixels_->width() / scale_, pixels_->height() / scale_} : Rect {};
}

void Bitmap::paint(Canvas& canvas)
{
    if (pixels_)
        canvas.show(*pixels_, measure());
}

Ref<Pixels> snapshot(DisplayObject& object, double scale)
{
    const Rect area = object.boundsIn(nullptr);
    if (area.empty())
        return nullptr;
    PixelsCanvas canvas(area, scale);
    object.drawInside(canvas);
    return canvas.pixels();
}
