#include "practice/Pictures.h"

#include "platform/Files.h"
#include "platform/Text.h"

#include <cairo.h>
#include <librsvg/rsvg.h>

namespace practice {

namespace {

std::optional<std::string> drawn(const std::string& file)
{
    RsvgHandle* const svg = files::exists(file) ? rsvg_handle_new_from_file(file.c_str(), nullptr) : nullptr;
    if (!svg)
        return {};
    RsvgRectangle box {};
    rsvg_handle_get_intrinsic_size_in_pixels(svg, &box.width, &box.height);
    cairo_surface_t* const pixels = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, int(box.width), int(box.height));
    cairo_t* const pen = cairo_create(pixels);
    rsvg_handle_render_document(svg, pen, &box, nullptr);
    std::string png;
    const auto append = [](void* into, const unsigned char* bytes, unsigned size) {
        static_cast<std::string*>(into)->append(reinterpret_cast<const char*>(bytes), size);
        return CAIRO_STATUS_SUCCESS;
    };
    cairo_surface_write_to_png_stream(pixels, append, &png);
    cairo_destroy(pen);
    cairo_surface_destroy(pixels);
    g_object_unref(svg);
    return png;
}

}

std::optional<std::string> picture(const std::string& path)
{
    const std::string file = text::split(path, "/").back();
    if (!files::plainName(file) || !file.ends_with(".png"))
        return {};
    const std::string svg = file.substr(0, file.size() - 3) + "svg";
    const bool ofRings = !path.ends_with("/game/" + file); // theirs lie in the folder of a version
    const auto own = drawn(PRACTICE_DATA "/pictures/" + std::string(ofRings ? "rings/" : "") + svg);
    return own ? own : drawn(PRACTICE_DATA "/../../assets/art/player/" + svg);
}

}
