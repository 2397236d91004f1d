#pragma once

#include "platform/Screen.h"

#include <cairo.h>

// 0xaarrggbb, the colours multiplied by the opacity.
inline unsigned colorAt(const Pixels& pixels, int x, int y)
{
    const unsigned char* const data = cairo_image_surface_get_data(pixels.surface());
    return reinterpret_cast<const unsigned*>(data + std::ptrdiff_t(y) * cairo_image_surface_get_stride(pixels.surface()))[x];
}
