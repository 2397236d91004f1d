#include "display/Letters.h"

#include <cairo.h>

// Cairo keeps them with the last 256 fonts that nobody uses, and cannot be asked to let go: so many empty fonts push those out.
void letters::forget()
{
    constexpr int fontsKept = 256;
    cairo_font_face_t* const empty = cairo_user_font_face_create();
    cairo_font_options_t* const options = cairo_font_options_create();
    const cairo_matrix_t plain {1, 0, 0, 1, 0, 0};
    for (int size = 1; size <= fontsKept + 1; ++size) {
        const cairo_matrix_t sized {double(size), 0, 0, double(size), 0, 0};
        cairo_scaled_font_destroy(cairo_scaled_font_create(empty, &sized, &plain, options));
    }
    cairo_font_options_destroy(options);
    cairo_font_face_destroy(empty);
}
