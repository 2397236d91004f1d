#pragma once

#include "display/DisplayObject.h"

// Where a picture goes, and how large. Without a size it stays as large as it is.
struct Spot {
    double width, height, x, y;

    void size(DisplayObject& picture) const
    {
        if (width != 0 && height != 0)
            picture.size(width, height);
    }
};
