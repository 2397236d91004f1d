#pragma once

#include "common/base/View.h"

#include <cmath>

namespace league {

// A text of one line or of several, in the middle of a ground of that height.
inline void writeAmid(View& view, std::string_view field, const std::string& text, double height)
{
    view.write(field, text);
    const Ref<TextField> written = view.part<TextField>(field);
    written->y(std::floor((height - written->textHeight()) / 2) - 2);
}

}
