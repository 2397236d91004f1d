#pragma once

#include "display/Geometry.h"

// The scale to make an object's pixels at. Making them anew for each picture of an animation is slow, and fills the caches
// with sizes that never come again. So while its size keeps changing it is shown from one of a few sizes, each twice the one
// before, and it is made sharp when it has come to rest.
class SettlingScale {
public:
    Point toDraw(Point wanted);
    bool rough() const { return rough_; }
    bool settles(); // true once, when it is time to draw it sharp

private:
    bool changedLately() const;

    Point wanted_;
    double changedAt_ = -1e9;
    bool rough_ = false;
};
