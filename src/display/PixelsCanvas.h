#pragma once

#include "display/Canvas.h"

// Draws into a picture in memory: an area of an object's own coordinates, at a scale of pixels a unit.
class PixelsCanvas final : public Canvas {
public:
    PixelsCanvas(const Rect& area, double scale);
    const Ref<Pixels>& pixels() const { return pixels_; }
    // Leaves only what the other picture, of the same size, covers.
    void keepWhere(const Pixels& mask);

protected:
    void put(Pixels& pixels, const Rect& rect, const Layer& layer) override;

private:
    Ref<Pixels> pixels_;
};
