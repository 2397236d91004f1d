#pragma once

#include "display/DisplayObject.h"

// Shows finished pixels. A picture catches the pointer over its whole area, also where it is transparent.
class Bitmap final : public DisplayObject {
public:
    Bitmap() = default;
    explicit Bitmap(Ref<Pixels> pixels, double scale = 1); // scale: pixels a unit
    const Ref<Pixels>& pixels() const { return pixels_; }
    void pixels(Ref<Pixels> pixels, double scale = 1);

protected:
    Rect measure() const override;
    void paint(Canvas& canvas) override;

private:
    Ref<Pixels> pixels_;
    double scale_ = 1;
};

// A picture of an object as it looks now, with its filters; also of a hidden one or one that is not on the stage. It covers
// what the object shows of its own coordinates, whose corner is boundsIn(nullptr). None when the object has no size.
Ref<Pixels> snapshot(DisplayObject& object, double scale);
