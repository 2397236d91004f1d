#include "platform/Compositor.h"

#include <SDL.h>
#include <cairo.h>

#include <algorithm>
#include <cmath>
#include <unordered_map>

namespace {

// The renderer wants colours that are not multiplied with their opacity.
void unmultiply(const std::uint32_t* from, std::uint32_t* to, int count)
{
    std::uint32_t before = 0, plain = 0; // neighbours are mostly alike
    for (int x = 0; x < count; ++x) {
        const std::uint32_t color = to[x] = from[x], alpha = color >> 24;
        if (alpha == 0 || alpha == 255)
            continue;
        if (color != before) {
            const float factor = 255.0f / float(alpha);
            const auto undone
                = [&](int shift) { return std::min(255u, std::uint32_t(float(color >> shift & 255) * factor + 0.5f)) << shift; };
            before = color;
            plain = alpha << 24 | undone(16) | undone(8) | undone(0);
        }
        to[x] = plain;
    }
}

// Keeps what it showed as textures, until those that it does not show any more are a few screens full.
class ChipCompositor final : public Compositor {
public:
    explicit ChipCompositor(SDL_Renderer* renderer)
        : renderer_(renderer)
    {
    }

    void clear() override
    {
        SDL_RenderSetClipRect(renderer_, nullptr);
        SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
        SDL_RenderClear(renderer_);
    }

    void lay(const Pixels& pixels, const Box& to, const Screen::Place& how, const Box& clip) override
    {
        SDL_Texture* const texture = textureOf(pixels);
        if (!texture)
            return;
        // The texture's own part of the box, which a mirror puts on the other side.
        const Pixels::Part& part = pixels.seen();
        const float across = float(to.width) / float(pixels.width()), down = float(to.height) / float(pixels.height());
        const float left = across * float(how.mirrored ? pixels.width() - part.x - part.width : part.x);
        const float top = down * float(how.flipped ? pixels.height() - part.y - part.height : part.y);
        const SDL_FRect box {float(to.x) + left, float(to.y) + top, across * float(part.width), down * float(part.height)};
        const SDL_FPoint centre {float(to.width) / 2 - left, float(to.height) / 2 - top};
        const SDL_Rect window {clip.x, clip.y, clip.width, clip.height};
        const int flip = (how.mirrored ? SDL_FLIP_HORIZONTAL : 0) | (how.flipped ? SDL_FLIP_VERTICAL : 0);
        SDL_RenderSetClipRect(renderer_, &window);
        SDL_SetTextureAlphaMod(texture, static_cast<Uint8>(std::lround(how.alpha * 255)));
        SDL_SetTextureBlendMode(texture, part.solid && how.alpha == 1 ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
        SDL_RenderCopyExF(renderer_, texture, nullptr, &box, how.degrees, &centre, static_cast<SDL_RendererFlip>(flip));
    }

    void present() override
    {
        SDL_RenderPresent(renderer_);
        forgetOld();
        ++picture_;
    }

    void prepare(const Pixels& pixels) override { textureOf(pixels); }

    void read(Pixels& into) override
    {
        SDL_RenderReadPixels(renderer_, nullptr, SDL_PIXELFORMAT_ARGB8888, cairo_image_surface_get_data(into.surface()),
            cairo_image_surface_get_stride(into.surface()));
    }

private:
    struct Texture {
        std::unique_ptr<SDL_Texture, decltype(&SDL_DestroyTexture)> kept {nullptr, SDL_DestroyTexture};
        long pixels = 0; // at least a page of the chip's memory
        unsigned used = 0; // in this picture last
    };

    SDL_Texture* textureOf(const Pixels& pixels)
    {
        Texture& texture = textures_[pixels.edition()];
        texture.used = picture_;
        const Pixels::Part& part = pixels.seen();
        if (texture.kept || part.width == 0)
            return texture.kept.get();
        texture.pixels = std::max(1024, part.width * part.height);
        texture.kept.reset(
            SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, part.width, part.height));
        // A few rows at a time: fresh memory for a whole picture costs more than the work on it.
        constexpr int rowsAtOnce = 16;
        std::vector<std::uint32_t> plain(static_cast<std::size_t>(part.width) * rowsAtOnce);
        for (int top = 0; texture.kept && top < part.height; top += rowsAtOnce) {
            const SDL_Rect band {0, top, part.width, std::min(rowsAtOnce, part.height - top)};
            for (int y = 0; y < band.h; ++y)
                unmultiply(pixels.row(part.y + top + y) + part.x, plain.data() + y * part.width, part.width);
            SDL_UpdateTexture(texture.kept.get(), &band, plain.data(), part.width * 4);
        }
        return texture.kept.get();
    }

    void forgetOld()
    {
        constexpr long screensKept = 6;
        int width = 0, height = 0;
        SDL_GetRendererOutputSize(renderer_, &width, &height);
        long idle = 0;
        for (const auto& [edition, texture] : textures_)
            idle += texture.used == picture_ ? 0 : texture.pixels;
        if (idle > screensKept * width * height)
            std::erase_if(textures_, [this](const auto& one) { return one.second.used != picture_; });
    }

    SDL_Renderer* const renderer_;
    std::unordered_map<std::uint64_t, Texture> textures_; // by the edition of their pixels
    unsigned picture_ = 0;
};

}

std::unique_ptr<Compositor> Compositor::ofGraphicsChip(SDL_Renderer* window)
{
    return std::make_unique<ChipCompositor>(window);
}
