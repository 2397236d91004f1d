#pragma once

#include "display/Container.h"

struct MCUtil {
    // Shows a picture through a filter, most often grey for what is not available, and without one plain again. The picture
    // is the one given, or the container's child at the index; of an art symbol, whose children are pieces of one drawing,
    // it is the whole.
    static void setFilter(const Ref<Container>& container, const Ref<Filter>& filter = nullptr,
        const Ref<DisplayObject>& picture = nullptr, int index = 0);
};
