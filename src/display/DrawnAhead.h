#pragma once

#include "display/DisplayObject.h"

// The pixels of art that is to come. While this lives, showing that art at the same size holds up no picture.
class DrawnAhead final : public Counted {
public:
    enum When { now, inTheBackground }; // what is wanted before the background has done it is drawn as ever
    explicit DrawnAhead(When when)
        : when_(when)
    {
    }

    void add(std::string_view symbol, double scale = 1); // all its frames
    void add(DisplayObject& object); // all its frames: it is played to its end

private:
    class Nowhere;
    void keep(const Ref<Pixels>& pixels);

    const When when_;
    std::vector<Ref<Pixels>> drawn_;
};
