/*
 * Draws pictures with cairo straight into the memory of one frame, which then goes to a window as
 * a streaming texture. A round is clear, a lay for each picture from back to front, and present;
 * read copies the frame out. Without a window there is no texture, and present merely completes
 * the drawing.
 */
#include "platform/Compositor.h"

#include "platform/Heap.h"

#include <SDL.h>
#include <cairo.h>

#include <cmath>
#include <cstring>

namespace {

// Takes the pixels as they are, with no copy of them. It is several times as fast as the renderer's own software.
class SoftCompositor final : public Compositor {
public:
    SoftCompositor(int width, int height, SDL_Renderer* window)
        : frame_(make<Pixels>(width, height))
        , cairo_(cairo_create(frame_->surface()))
        , window_(window)
        , shown_(window ? SDL_CreateTexture(window, SDL_PIXELFORMAT_RGB888, SDL_TEXTUREACCESS_STREAMING, width, height) : nullptr)
    {
        heap::fetch(frame_->row(0), std::size_t(width * height) * 4);
    }

    ~SoftCompositor() override
    {
        if (shown_)
            SDL_DestroyTexture(shown_);
        // The body runs before the members are released, so the frame's surface is still there for
        // its cairo context.
        cairo_destroy(cairo_);
    }

    void clear() override
    {
        cairo_set_source_rgb(cairo_, 0, 0, 0);
        cairo_paint(cairo_);
    }

    void lay(const Pixels& pixels, const Box& to, const Screen::Place& how, const Box& clip) override
    {
        const Pixels::Part& part = pixels.seen();
        if (part.width == 0)
            return;
        cairo_save(cairo_);
        cairo_rectangle(cairo_, clip.x, clip.y, clip.width, clip.height);
        cairo_clip(cairo_);
        // These steps act on the picture from the last to the first: its centre goes to the
        // origin, it is scaled and mirrored there, turned, and moved to the middle of the box. A
        // picture 100 wide in a box 50 wide at x 10 has its left edge at -50, then -25, then 35 -
        // 25 = 10.
        cairo_translate(cairo_, to.x + to.width / 2.0, to.y + to.height / 2.0);
        cairo_rotate(cairo_, how.degrees * M_PI / 180);
        cairo_scale(cairo_, (how.mirrored ? -1.0 : 1) * to.width / pixels.width(),
            (how.flipped ? -1.0 : 1) * to.height / pixels.height());
        cairo_translate(cairo_, -pixels.width() / 2.0, -pixels.height() / 2.0);
        const bool plain = pixels.width() == 1 && pixels.height() == 1, turned = how.degrees != 0;
        if (plain)
            useColor(*pixels.row(0), how.alpha);
        else
            usePixels(pixels, turned);
        // A plain colour has no bounds and padding repeats the edge pixels outwards, so both would
        // fill the whole outer clip without this one. A turned picture is left out, as a clip
        // would cut its soft edge.
        if (plain || !turned)
            clipTo(part, turned);
        // Nothing behind shows through here, so the pixels can replace the frame's without
        // blending.
        if (part.solid && how.alpha == 1 && !turned)
            cairo_set_operator(cairo_, CAIRO_OPERATOR_SOURCE);
        // The alpha of a plain colour is already in its source; passing it again would apply it
        // twice.
        cairo_paint_with_alpha(cairo_, plain ? 1 : how.alpha);
        cairo_restore(cairo_);
    }

    void present() override
    {
        cairo_surface_flush(frame_->surface());
        if (!shown_)
            return;
        // The third number is the bytes in a row, at four for a pixel.
        SDL_UpdateTexture(shown_, nullptr, frame_->row(0), frame_->width() * 4);
        SDL_RenderCopy(window_, shown_, nullptr, nullptr);
        SDL_RenderPresent(window_);
    }

    void read(Pixels& into) override
    {
        // The count comes from `into`, which must have the frame's width and no more rows than it.
        std::memcpy(cairo_image_surface_get_data(into.surface()), frame_->row(0), std::size_t(into.width() * into.height()) * 4);
    }

private:
    void useColor(std::uint32_t color, double alpha)
    {
        // Pixels hold colours already multiplied by their opacity, while cairo wants them
        // unmultiplied. 0x80400000 has opacity 128 and red 64, so red becomes 64 / 128 = 0.5 and
        // the opacity 128 / 255 times alpha.
        const double opacity = color >> 24;
        cairo_set_source_rgba(
            cairo_, (color >> 16 & 255) / opacity, (color >> 8 & 255) / opacity, (color & 255) / opacity, opacity / 255 * alpha);
    }

    // What is turned fades out at its edges; what stands straight has sharp ones, so that neighbours meet.
    void usePixels(const Pixels& pixels, bool turned)
    {
        cairo_set_source_surface(cairo_, pixels.surface(), 0, 0);
        cairo_pattern_set_filter(cairo_get_source(cairo_), CAIRO_FILTER_BILINEAR);
        cairo_pattern_set_extend(cairo_get_source(cairo_), turned ? CAIRO_EXTEND_NONE : CAIRO_EXTEND_PAD);
    }

    void clipTo(const Pixels::Part& part, bool smoothly)
    {
        cairo_set_antialias(cairo_, smoothly ? CAIRO_ANTIALIAS_DEFAULT : CAIRO_ANTIALIAS_NONE);
        cairo_rectangle(cairo_, part.x, part.y, part.width, part.height);
        cairo_clip(cairo_);
    }

    const Ref<Pixels> frame_;
    cairo_t* const cairo_;
    SDL_Renderer* const window_;
    SDL_Texture* const shown_;
};

}

std::unique_ptr<Compositor> Compositor::inSoftware(int width, int height, SDL_Renderer* window)
{
    return std::make_unique<SoftCompositor>(width, height, window);
}
