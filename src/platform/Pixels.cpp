/*
 * Makes pictures as cairo surfaces, blank or from PNG and JPEG bytes, and writes them out as PNG.
 * Whoever writes straight into the pixels must call touched() afterwards: it tells cairo, gives
 * the picture a new edition and drops the rectangle that seen() has measured and cached. decode()
 * looks at the first bytes and the end of a file before a loader gets it, then copies the loader's
 * pixels into a surface in cairo's own format.
 */
#include "platform/Pixels.h"

#include <cairo.h>
#include <gdk-pixbuf/gdk-pixbuf.h>

#include <algorithm>
#include <numeric>

namespace {

constexpr std::int64_t mostPixels = 4'000'000; // of a picture file
constexpr int longestSide = 32'767; // more cairo does not take
// One counter for all pictures, so two different pictures don't get the same edition.
std::uint64_t editions = 0;

// Before it unpacks anything the loader tells how large the picture would be, and gives up when told to make it 0.
void refuseHuge(GdkPixbufLoader* loader, int width, int height, gpointer)
{
    // 2000 by 2000 is exactly 4,000,000 and passes; 2001 by 2000 does not.
    if (std::max(width, height) > longestSide || std::int64_t(width) * height > mostPixels)
        gdk_pixbuf_loader_set_size(loader, 0, 0);
}

// Whether the file ends as such a file does, also when there is a small picture with an end of its own in its head.
bool isWhole(std::string_view bytes, bool png)
{
    if (png)
        return bytes.find("IEND") != bytes.npos;
    constexpr int mostLayers = 100; // a JPEG may paint its pixels again and again
    int layers = 0;
    std::size_t last = 0;
    // Each FF DA begins a layer. A small picture in the head brings its own FF D9, but that lies
    // before the last FF DA, so the search for the end starts from there.
    for (std::size_t at = bytes.find("\xff\xda"); at != bytes.npos; at = bytes.find("\xff\xda", at + 2)) {
        ++layers;
        last = at;
    }
    return layers <= mostLayers && bytes.find("\xff\xd9", last) != bytes.npos;
}

}

// A side of 0 or less becomes 1, and width_ and height_ then say 1 too, as they are read back from
// the surface.
Pixels::Pixels(int width, int height)
    : Pixels(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, std::max(1, width), std::max(1, height)))
{
}

// Takes over the caller's reference, which the destructor gives back.
Pixels::Pixels(cairo_surface_t* taken)
    : surface_(taken)
    , width_(cairo_image_surface_get_width(taken))
    , height_(cairo_image_surface_get_height(taken))
    , edition_(++editions)
{
    // On failure cairo returns a surface in an error state, not null, so the status has to be
    // asked.
    if (cairo_surface_status(taken) != CAIRO_STATUS_SUCCESS)
        throw std::runtime_error("a picture cannot be made: " + std::string(cairo_status_to_string(cairo_surface_status(taken))));
}

Ref<Pixels> Pixels::uncleared(int width, int height)
{
    // cairo tells user data apart by the address of the key, so this must be static; its contents
    // don't matter.
    static const cairo_user_data_key_t owns {};
    // Without memory, cairo is left to find its own or to fail.
    auto* const data = static_cast<unsigned char*>(std::malloc(std::size_t(width) * std::size_t(height) * 4));
    const Ref<Pixels> pixels
        = make<Pixels>(cairo_image_surface_create_for_data(data, CAIRO_FORMAT_ARGB32, width, height, width * 4));
    // The memory belongs to the surface, not to this object, because cairo may hold the surface
    // for longer than the Pixels lives.
    cairo_surface_set_user_data(pixels->surface_, &owns, data, std::free);
    return pixels;
}

Pixels::~Pixels()
{
    cairo_surface_destroy(surface_);
}

const std::uint32_t* Pixels::row(int y) const
{
    const unsigned char* const data = cairo_image_surface_get_data(surface_);
    // Rows are a stride apart, which may be more than the width times 4.
    return reinterpret_cast<const std::uint32_t*>(data + std::ptrdiff_t(y) * cairo_image_surface_get_stride(surface_));
}

void Pixels::touched()
{
    cairo_surface_mark_dirty(surface_);
    edition_ = ++editions;
    seen_.reset();
}

// Finds the smallest rectangle around all pixels that are not fully clear, and whether it is
// opaque throughout. The result stays cached, and the reference good, until touched().
const Pixels::Part& Pixels::seen() const
{
    if (seen_)
        return *seen_;
    // Drawing that cairo still holds back must reach the memory before it is read.
    cairo_surface_flush(surface_);
    const auto clear = [](std::uint32_t color) { return color >> 24 == 0; };
    // The edges start out reversed, so the first row with something in it sets them all. If there
    // is none, bottom stays 0 and the result is an empty Part.
    int left = width_, right = 0, top = height_, bottom = 0;
    for (int y = 0; y < height_; ++y) {
        const std::uint32_t* const colors = row(y);
        const int first = static_cast<int>(std::find_if_not(colors, colors + width_, clear) - colors);
        if (first == width_)
            continue;
        int end = width_;
        // Stops at the right edge found so far: with right at 50, clear pixels before 50 can't
        // move it.
        while (end > right && clear(colors[end - 1]))
            --end;
        left = std::min(left, first);
        right = std::max(right, end);
        top = std::min(top, y);
        bottom = y + 1;
    }
    bool solid = true;
    // ANDs all pixels of a row together: the top byte stays 255 only if each alpha is 255, and a
    // single 254 shows. The first row that fails ends the loop.
    for (int y = top; solid && y < bottom; ++y)
        solid = std::accumulate(row(y) + left, row(y) + right, ~0u, std::bit_and()) >> 24 == 255;
    return seen_.emplace(bottom == 0 ? Part {} : Part {left, top, right - left, bottom - top, solid});
}

Ref<Pixels> Pixels::decode(std::string_view bytes)
{
    const bool png = bytes.starts_with("\x89PNG"), jpeg = bytes.starts_with("\xff\xd8");
    if ((!png && !jpeg) || !isWhole(bytes, png))
        return nullptr;
    GdkPixbufLoader* loader = gdk_pixbuf_loader_new_with_type(png ? "png" : "jpeg", nullptr);
    if (!loader)
        return nullptr;
    g_signal_connect(loader, "size-prepared", G_CALLBACK(refuseHuge), nullptr);
    const bool written = gdk_pixbuf_loader_write(loader, reinterpret_cast<const guchar*>(bytes.data()), bytes.size(), nullptr);
    // Close stands before the && so that it runs even after a failed write; the loader must be
    // closed before it is let go.
    const bool whole = gdk_pixbuf_loader_close(loader, nullptr) && written;
    // Still belongs to the loader, so its pixels are copied before the unref below.
    GdkPixbuf* picture = whole ? gdk_pixbuf_loader_get_pixbuf(loader) : nullptr;
    Ref<Pixels> result;
    if (picture) {
        result = make<Pixels>(gdk_pixbuf_get_width(picture), gdk_pixbuf_get_height(picture));
        const int channels = gdk_pixbuf_get_n_channels(picture);
        cairo_surface_flush(result->surface_);
        for (int y = 0; y < result->height_; ++y) {
            const guchar* from
                = gdk_pixbuf_read_pixels(picture) + static_cast<std::ptrdiff_t>(y) * gdk_pixbuf_get_rowstride(picture);
            auto* to = reinterpret_cast<std::uint32_t*>(cairo_image_surface_get_data(result->surface_)
                + static_cast<std::ptrdiff_t>(y) * cairo_image_surface_get_stride(result->surface_));
            for (int x = 0; x < result->width_; ++x, from += channels) {
                const unsigned alpha = channels == 4 ? from[3] : 255;
                // cairo wants colors already multiplied by alpha. Adding 127 rounds to the
                // nearest: color 200 at alpha 200 gives 40127 / 255 = 157, where plain division
                // would give 156.
                const auto part = [alpha](unsigned color) { return (color * alpha + 127) / 255; };
                to[x] = alpha << 24 | part(from[0]) << 16 | part(from[1]) << 8 | part(from[2]);
            }
        }
        result->touched();
    }
    g_object_unref(loader);
    return result;
}

std::string Pixels::png() const
{
    std::string bytes;
    // cairo delivers the file in pieces. The lambda captures nothing, so that it can serve as a C
    // function pointer, and gets the string through the void pointer.
    const auto write = [](void* into, const unsigned char* data, unsigned length) {
        static_cast<std::string*>(into)->append(reinterpret_cast<const char*>(data), length);
        return CAIRO_STATUS_SUCCESS;
    };
    cairo_surface_write_to_png_stream(surface_, write, &bytes);
    return bytes;
}
