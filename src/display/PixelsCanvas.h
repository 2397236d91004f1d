#pragma once

#include "display/Canvas.h"

// At how many pixels a unit a picture of an area is made: as wanted, or fewer where it would become too large.
double scaleFor(const Rect& area, double wanted);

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
