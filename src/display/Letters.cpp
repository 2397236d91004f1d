/*
 * Sets up the one font and turns lines of text into outlines of letter size 1. outline lays a line
 * out at a fixed large size in a layout from newLayout; outlineOf then has Pango write it as a
 * path and divides each point by that size. Layouts share the context that fonts() makes on first
 * use and keeps. forget empties cairo's store of unused fonts.
 */
#include "display/Letters.h"

#include "platform/Loop.h"

#include <pango/pangocairo.h>

namespace {

constexpr const char* fontName = "WenQuanYi Micro Hei";

PangoContext* fonts()
{
    static PangoContext* const context = [] {
        PangoFontMap* const map = pango_cairo_font_map_new();
        PangoContext* const context = pango_font_map_create_context(map);
        // Text keeps its measure at every scale.
        cairo_font_options_t* const options = cairo_font_options_create();
        cairo_font_options_set_hint_metrics(options, CAIRO_HINT_METRICS_OFF);
        cairo_font_options_set_hint_style(options, CAIRO_HINT_STYLE_NONE);
        cairo_font_options_set_antialias(options, CAIRO_ANTIALIAS_GRAY);
        pango_cairo_context_set_font_options(context, options);
        cairo_font_options_destroy(options);
        pango_context_set_round_glyph_positions(context, false);
        PangoFontDescription* const wanted = pango_font_description_from_string(fontName);
        PangoFont* const font = pango_font_map_load_font(map, context, wanted);
        PangoFontDescription* const found = font ? pango_font_describe(font) : nullptr;
        // Pango quietly loads a substitute for a missing family, so only the name of the font it
        // found tells. Inside the static's initializer this is reported at most once.
        if (!found || std::string_view(pango_font_description_get_family(found)) != fontName)
            report(std::string("the font ") + fontName + " is missing; another one stands in");
        if (found)
            pango_font_description_free(found);
        if (font)
            g_object_unref(font);
        pango_font_description_free(wanted);
        return context;
    }();
    return context;
}

Outline outlineOf(PangoLayout* layout, double size, double before)
{
    // Without an edge, beyond which letters would be left out.
    cairo_surface_t* const nowhere = cairo_recording_surface_create(CAIRO_CONTENT_ALPHA, nullptr);
    cairo_t* const cairo = cairo_create(nowhere);
    int width = 0;
    pango_layout_get_size(layout, &width, nullptr);
    cairo_move_to(cairo, -before * width / PANGO_SCALE, -double(pango_layout_get_baseline(layout)) / PANGO_SCALE);
    pango_cairo_layout_path(cairo, layout);
    cairo_path_t* const path = cairo_copy_path(cairo);
    Outline outline;
    std::optional<Point> start; // a move counts when something follows it
    // Each step is a header followed by its points, and length counts both, so point(1) is the
    // first point.
    for (const cairo_path_data_t* step = path->data; step < path->data + path->num_data; step += step->header.length) {
        const auto point = [&](int i) { return Point {step[i].point.x / size, step[i].point.y / size}; };
        if (step->header.type == CAIRO_PATH_MOVE_TO) {
            start = point(1);
            continue;
        }
        // Emits the waiting move once. Cairo puts a move behind each closed piece, and the one at
        // the very end, with nothing after it, drops out.
        if (start)
            outline.move(*std::exchange(start, {}));
        if (step->header.type == CAIRO_PATH_LINE_TO)
            outline.line(point(1));
        else if (step->header.type == CAIRO_PATH_CURVE_TO)
            outline.curve(point(1), point(2), point(3));
        else
            outline.close();
    }
    cairo_path_destroy(path);
    cairo_destroy(cairo);
    cairo_surface_destroy(nowhere);
    return outline;
}

}

PangoLayout* letters::newLayout(double size, bool bold)
{
    PangoLayout* const layout = pango_layout_new(fonts());
    PangoFontDescription* const font = pango_font_description_new();
    pango_font_description_set_family_static(font, fontName);
    // The upper limit keeps the product within an int: 1e5 * 1024 is about 1.02e8.
    pango_font_description_set_absolute_size(font, int(std::clamp(size, 0.0, 1e5) * PANGO_SCALE));
    pango_font_description_set_weight(font, bold ? PANGO_WEIGHT_BOLD : PANGO_WEIGHT_NORMAL);
    pango_layout_set_font_description(layout, font);
    // The layout keeps its own copy of the description.
    pango_font_description_free(font);
    return layout;
}

Outline letters::outline(const std::string& text, bool bold, double spacing, double before)
{
    constexpr double size = 96; // one font serves every size
    PangoLayout* const layout = newLayout(size, bold);
    pango_layout_set_text(layout, text.data(), int(text.size()));
    PangoAttrList* const attributes = pango_attr_list_new();
    // Spacing is a part of the letter size: 0.1 gives 9.6 at size 96, in Pango units 9830.
    pango_attr_list_insert(attributes, pango_attr_letter_spacing_new(int(spacing * size * PANGO_SCALE)));
    pango_layout_set_attributes(layout, attributes);
    pango_attr_list_unref(attributes);
    const Outline outline = outlineOf(layout, size, before);
    g_object_unref(layout);
    return outline;
}

// Cairo keeps them with the last 256 fonts that nobody uses, and cannot be asked to let go: so many empty fonts push those out.
void letters::forget()
{
    constexpr int fontsKept = 256;
    cairo_font_face_t* const empty = cairo_user_font_face_create();
    cairo_font_options_t* const options = cairo_font_options_create();
    const cairo_matrix_t plain {1, 0, 0, 1, 0, 0};
    // Each size must differ, or cairo would hand back the same font again. Destroying a font at
    // once leaves it unused, so it takes a place among those kept.
    for (int size = 1; size <= fontsKept + 1; ++size) {
        const cairo_matrix_t sized {double(size), 0, 0, double(size), 0, 0};
        cairo_scaled_font_destroy(cairo_scaled_font_create(empty, &sized, &plain, options));
    }
    cairo_font_options_destroy(options);
    cairo_font_face_destroy(empty);
}
