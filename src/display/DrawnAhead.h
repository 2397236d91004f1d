#pragma once

#include "display/DisplayObject.h"

// The pixels of art that is to come, painted in the background. While this lives, showing that art at the same size holds up
// no picture; what is wanted before the background has done it is painted as ever.
class DrawnAhead final : public Counted {
public:
    void add(std::string_view symbol, double scale = 1); // all its frames
    void add(DisplayObject& object); // all its frames: it is played to its end

private:
    class Nowhere;
    void keep(const Ref<Pixels>& pixels);

    std::vector<Ref<Pixels>> drawn_;
};
