#include "platform/Screen.h"

#include "platform/App.h"
#include "platform/Text.h"

#include <SDL.h>
#include <cairo.h>
#include <gdk-pixbuf/gdk-pixbuf.h>

#include <algorithm>
#include <cmath>
#include <cstring>

// --- Pixels ---------------------------------------------------------------------------------------------------------

namespace {

constexpr int widestPicture = 8192;

struct Machine {
    ScreenListener* listener = nullptr;
    SDL_Window* window = nullptr;
    SDL_Surface* memory = nullptr; // what a screen without a window draws on
    SDL_Renderer* renderer = nullptr;
    int width = 960, height = 640; // logical
    double density = 1, left = 0, top = 0; // where the logical screen lies on the device
    double memoryDensity = 1;
    unsigned generation = 0; // of the renderer: textures go with theirs
};

Machine& machine()
{
    static auto* machine = new Machine;
    return *machine;
}

}

Pixels::Pixels(int width, int height) : Pixels(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, std::max(1, width), std::max(1, height))) {}

Pixels::Pixels(cairo_surface_t* taken)
    : surface_(taken), width_(cairo_image_surface_get_width(taken)), height_(cairo_image_surface_get_height(taken))
{
    if (cairo_surface_status(taken) != CAIRO_STATUS_SUCCESS)
        throw std::runtime_error("a picture cannot be made: " + std::string(cairo_status_to_string(cairo_surface_status(taken))));
}

Pixels::~Pixels()
{
    if (texture_ && generation_ == machine().generation)
        SDL_DestroyTexture(static_cast<SDL_Texture*>(texture_));
    cairo_surface_destroy(surface_);
}

void Pixels::touched()
{
    cairo_surface_mark_dirty(surface_);
    stale_ = true;
}

Ref<Pixels> Pixels::decode(std::string_view bytes)
{
    const bool png = bytes.starts_with("\x89PNG"), jpeg = bytes.starts_with("\xff\xd8");
    if (!png && !jpeg)
        return nullptr;
    GdkPixbufLoader* loader = gdk_pixbuf_loader_new_with_type(png ? "png" : "jpeg", nullptr);
    if (!loader)
        return nullptr;
    // Sizes are known before the pixels are: a picture that claims too much is shrunk to nothing and dropped.
    bool tooLarge = false;
    const auto sized = +[](GdkPixbufLoader* loader, int width, int height, bool* tooLarge) {
        *tooLarge = width > widestPicture || height > widestPicture;
        if (*tooLarge)
            gdk_pixbuf_loader_set_size(loader, 1, 1);
    };
    g_signal_connect(loader, "size-prepared", G_CALLBACK(sized), &tooLarge);
    const bool written = gdk_pixbuf_loader_write(loader, reinterpret_cast<const guchar*>(bytes.data()), bytes.size(), nullptr);
    const bool whole = gdk_pixbuf_loader_close(loader, nullptr) && written;
    GdkPixbuf* picture = whole && !tooLarge ? gdk_pixbuf_loader_get_pixbuf(loader) : nullptr;
    Ref<Pixels> result;
    if (picture) {
        result = make<Pixels>(gdk_pixbuf_get_width(picture), gdk_pixbuf_get_height(picture));
        const int channels = gdk_pixbuf_get_n_channels(picture);
        cairo_surface_flush(result->surface_);
        for (int y = 0; y < result->height_; ++y) {
            const guchar* from = gdk_pixbuf_read_pixels(picture) + static_cast<std::ptrdiff_t>(y) * gdk_pixbuf_get_rowstride(picture);
            auto* to = reinterpret_cast<std::uint32_t*>(cairo_image_surface_get_data(result->surface_)
                + static_cast<std::ptrdiff_t>(y) * cairo_image_surface_get_stride(result->surface_));
            for (int x = 0; x < result->width_; ++x, from += channels) {
                const unsigned alpha = channels == 4 ? from[3] : 255;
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
    const auto write = [](void* into, const unsigned char* data, unsigned length) {
        static_cast<std::string*>(into)->append(reinterpret_cast<const char*>(data), length);
        return CAIRO_STATUS_SUCCESS;
    };
    cairo_surface_write_to_png_stream(surface_, write, &bytes);
    return bytes;
}

// --- The device's events --------------------------------------------------------------------------------------------

namespace {

void fit()
{
    Machine& m = machine();
    if (!m.renderer)
        return;
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(m.renderer, &width, &height);
    m.density = std::min(double(width) / m.width, double(height) / m.height);
    m.left = std::floor((width - m.width * m.density) / 2);
    m.top = std::floor((height - m.height * m.density) / 2);
}

// From a window's coordinates, which may be coarser than the device's pixels, to the logical screen.
void tellPointer(double x, double y, void (ScreenListener::*tell)(double, double))
{
    const Machine& m = machine();
    int windowWidth = 1, outputWidth = 1, ignored;
    SDL_GetWindowSize(m.window, &windowWidth, &ignored);
    SDL_GetRendererOutputSize(m.renderer, &outputWidth, &ignored);
    const double finer = double(outputWidth) / std::max(1, windowWidth);
    (m.listener->*tell)((x * finer - m.left) / m.density, (y * finer - m.top) / m.density);
}

std::string keyName(SDL_Keycode key)
{
    switch (key) {
    case SDLK_AC_BACK:
    case SDLK_ESCAPE: return "back";
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return "enter";
    case SDLK_BACKSPACE: return "backspace";
    default: return text::lower(SDL_GetKeyName(key));
    }
}

void handle(const SDL_Event& event)
{
    Machine& m = machine();
    switch (event.type) {
    case SDL_QUIT:
        App::exit();
        break;
    case SDL_MOUSEBUTTONDOWN: // touches arrive as these too
        if (event.button.button == SDL_BUTTON_LEFT)
            tellPointer(event.button.x, event.button.y, &ScreenListener::pointerPressed);
        break;
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT)
            tellPointer(event.button.x, event.button.y, &ScreenListener::pointerReleased);
        break;
    case SDL_MOUSEMOTION:
        tellPointer(event.motion.x, event.motion.y, &ScreenListener::pointerMoved);
        break;
    case SDL_KEYDOWN:
        m.listener->keyPressed(keyName(event.key.keysym.sym), event.key.keysym.mod & KMOD_SHIFT, event.key.keysym.mod & (KMOD_CTRL | KMOD_GUI));
        break;
    case SDL_TEXTINPUT:
        m.listener->typed(event.text.text);
        break;
    case SDL_TEXTEDITING:
        m.listener->composing(event.edit.text, event.edit.start);
        break;
    case SDL_RENDER_DEVICE_RESET:
        ++m.generation; // phones take the textures away while another application is in front
        m.listener->draw();
        break;
    case SDL_RENDER_TARGETS_RESET:
        m.listener->draw();
        break;
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED || event.window.event == SDL_WINDOWEVENT_EXPOSED) {
            fit();
            m.listener->draw();
        }
        break;
    case SDL_APP_WILLENTERBACKGROUND:
        App::onDeactivate();
        break;
    case SDL_APP_DIDENTERFOREGROUND:
        App::onActivate();
        break;
    default:
        break;
    }
}

void pump()
{
    SDL_Event event;
    while (machine().window && SDL_PollEvent(&event))
        Loop::event("input", [&] { handle(event); });
}

}

// --- The screen -----------------------------------------------------------------------------------------------------

void Screen::open(Kind kind, ScreenListener& listener)
{
    Machine& m = machine();
    close();
    m.listener = &listener;
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    if (kind == Kind::window) {
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
            throw std::runtime_error("no screen to draw on: " + std::string(SDL_GetError()));
        m.window = SDL_CreateWindow("澜星队", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, m.width, m.height,
            SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
        if (m.window)
            m.renderer = SDL_CreateRenderer(m.window, -1, SDL_RENDERER_PRESENTVSYNC);
        ++m.generation;
        static const bool asked = (Loop::ask(pump), true);
        (void)asked;
        SDL_StopTextInput();
    }
    size(m.width, m.height);
    if (!m.renderer)
        throw std::runtime_error("no screen to draw on: " + std::string(SDL_GetError()));
}

void Screen::close()
{
    Machine& m = machine();
    if (m.renderer)
        SDL_DestroyRenderer(m.renderer); // and with it every texture
    if (m.window)
        SDL_DestroyWindow(m.window);
    SDL_FreeSurface(m.memory);
    ++m.generation;
    m.renderer = nullptr;
    m.window = nullptr;
    m.memory = nullptr;
    m.listener = nullptr;
}

void Screen::size(int width, int height)
{
    Machine& m = machine();
    if (!m.window && (!m.renderer || width != m.width || height != m.height)) {
        if (m.renderer)
            SDL_DestroyRenderer(m.renderer);
        SDL_FreeSurface(m.memory);
        const auto pixels = [&](int logical) { return static_cast<int>(std::lround(logical * m.memoryDensity)); };
        m.memory = SDL_CreateRGBSurfaceWithFormat(0, pixels(width), pixels(height), 32, SDL_PIXELFORMAT_ARGB8888);
        m.renderer = m.memory ? SDL_CreateSoftwareRenderer(m.memory) : nullptr;
        ++m.generation;
    }
    m.width = width;
    m.height = height;
    fit();
}

int Screen::width()
{
    return machine().width;
}

int Screen::height()
{
    return machine().height;
}

double Screen::density()
{
    return machine().density;
}

void Screen::density(double wanted)
{
    machine().memoryDensity = wanted;
}

namespace {

// What the next picture shows, from back to front.
struct Shown {
    Ref<Pixels> pixels;
    Screen::Place place;
    Screen::Clip clip;
};

std::vector<Shown>& nextPicture()
{
    static auto* shown = new std::vector<Shown>;
    return *shown;
}

const std::uint32_t* rowOf(cairo_surface_t* surface, int y)
{
    const unsigned char* const data = cairo_image_surface_get_data(surface);
    return reinterpret_cast<const std::uint32_t*>(data + std::ptrdiff_t(y) * cairo_image_surface_get_stride(surface));
}

// The renderer wants colours that are not multiplied with their opacity. True when all are opaque.
bool unmultiply(const std::uint32_t* from, std::uint32_t* to, int count)
{
    std::uint32_t common = ~0u;
    for (int x = 0; x < count; ++x)
        common &= to[x] = from[x];
    if (common >> 24 == 255)
        return true;
    std::uint32_t before = 0, plain = 0; // neighbours are mostly alike
    for (int x = 0; x < count; ++x) {
        const std::uint32_t color = from[x], alpha = color >> 24;
        if (alpha == 0 || alpha == 255)
            continue;
        if (color != before) {
            const float factor = 255.0f / float(alpha);
            const auto undone = [&](int shift) { return std::min(255u, std::uint32_t(float(color >> shift & 255) * factor + 0.5f)) << shift; };
            before = color;
            plain = alpha << 24 | undone(16) | undone(8) | undone(0);
        }
        to[x] = plain;
    }
    return false;
}

// With one colour, between whole pixels of the device, so that neighbours meet.
void fill(std::uint32_t color, const Screen::Place& place)
{
    const Machine& m = machine();
    std::uint32_t plain = 0;
    unmultiply(&color, &plain, 1);
    const auto edge = [&](double start, double logical) { return int(std::lround(start + logical * m.density)); };
    const int left = edge(m.left, place.x), top = edge(m.top, place.y);
    const SDL_Rect to{left, top, std::max(1, edge(m.left, place.x + place.width) - left), std::max(1, edge(m.top, place.y + place.height) - top)};
    const auto alpha = static_cast<Uint8>(std::lround((plain >> 24) * place.alpha));
    SDL_SetRenderDrawBlendMode(m.renderer, alpha == 255 ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
    SDL_SetRenderDrawColor(m.renderer, Uint8(plain >> 16), Uint8(plain >> 8), Uint8(plain), alpha);
    SDL_RenderFillRect(m.renderer, &to);
}

}

Pixels::Part Pixels::seen() const
{
    const auto clear = [](std::uint32_t color) { return color >> 24 == 0; };
    int left = width_, right = 0, top = height_, bottom = 0;
    for (int y = 0; y < height_; ++y) {
        const std::uint32_t* const row = rowOf(surface_, y);
        const int first = static_cast<int>(std::find_if_not(row, row + width_, clear) - row);
        if (first == width_)
            continue;
        int end = width_;
        while (clear(row[end - 1]))
            --end;
        left = std::min(left, first);
        right = std::max(right, end);
        top = std::min(top, y);
        bottom = y + 1;
    }
    return bottom == 0 ? Part{} : Part{left, top, right - left, bottom - top};
}

void Screen::renewTexture(Pixels& pixels)
{
    Machine& m = machine();
    if (pixels.generation_ != m.generation)
        pixels.texture_ = nullptr;
    else if (!pixels.stale_)
        return;
    pixels.generation_ = m.generation;
    pixels.stale_ = false;
    cairo_surface_flush(pixels.surface_);
    const Pixels::Part before = std::exchange(pixels.part_, pixels.seen()), &part = pixels.part_;
    if (pixels.texture_ && (part.width != before.width || part.height != before.height)) {
        SDL_DestroyTexture(static_cast<SDL_Texture*>(pixels.texture_));
        pixels.texture_ = nullptr;
    }
    if (part.width == 0)
        return;
    if (!pixels.texture_)
        pixels.texture_ = SDL_CreateTexture(m.renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, part.width, part.height);
    if (!pixels.texture_)
        return;
    // A few rows at a time: fresh memory for a whole picture costs more than the work on it.
    constexpr int rowsAtOnce = 16;
    std::vector<std::uint32_t> plain(static_cast<std::size_t>(part.width) * rowsAtOnce);
    pixels.solid_ = true;
    for (int top = 0; top < part.height; top += rowsAtOnce) {
        const SDL_Rect band{0, top, part.width, std::min(rowsAtOnce, part.height - top)};
        for (int y = 0; y < band.h; ++y)
            pixels.solid_ &= unmultiply(rowOf(pixels.surface_, part.y + top + y) + part.x, plain.data() + y * part.width, part.width);
        SDL_UpdateTexture(static_cast<SDL_Texture*>(pixels.texture_), &band, plain.data(), part.width * 4);
    }
}

void Screen::prepare(Pixels& pixels)
{
    if (machine().renderer)
        renewTexture(pixels);
}

void Screen::begin()
{
    nextPicture().clear();
}

// Whether nothing beneath it can be seen: the ground of a screen that lies over others.
bool Screen::coversAll(Pixels& pixels, const Place& place, const Clip& clip)
{
    const auto whole = [](const auto& rect) {
        return rect.x <= 0 && rect.y <= 0 && rect.x + rect.width >= width() && rect.y + rect.height >= height();
    };
    if (place.alpha < 1 || place.degrees != 0 || !whole(place) || !whole(clip))
        return false;
    renewTexture(pixels);
    return pixels.solid_ && pixels.part_.width == pixels.width_ && pixels.part_.height == pixels.height_;
}

bool Screen::show(Pixels& pixels, const Place& place, const Clip& clip)
{
    const bool ground = coversAll(pixels, place, clip);
    if (ground)
        nextPicture().clear();
    nextPicture().push_back({&pixels, place, clip});
    return ground;
}

void Screen::draw(Pixels& pixels, const Place& place, const Clip& clip)
{
    Machine& m = machine();
    renewTexture(pixels);
    auto* const texture = static_cast<SDL_Texture*>(pixels.texture_);
    if (!texture)
        return;

    // Edges lie on whole pixels of the device, so that neighbours meet and pictures made at its scale stay sharp.
    const auto length = [&](double wanted, int own) {
        return std::abs(wanted * m.density - own) < 1 ? double(own) : std::max(1.0, std::round(wanted * m.density));
    };
    const double left = std::round(m.left + place.x * m.density), top = std::round(m.top + place.y * m.density);
    const double width = length(place.width, pixels.width_), height = length(place.height, pixels.height_);
    // The texture's own part of that, which a mirror puts on the other side.
    const Pixels::Part& part = pixels.part_;
    const double across = width / pixels.width_, down = height / pixels.height_;
    const double partLeft = across * (place.mirrored ? pixels.width_ - part.x - part.width : part.x);
    const double partTop = down * (place.flipped ? pixels.height_ - part.y - part.height : part.y);
    const SDL_FRect to{float(left + partLeft), float(top + partTop), float(across * part.width), float(down * part.height)};

    const int clipLeft = int(std::lround(m.left + clip.x * m.density)), clipTop = int(std::lround(m.top + clip.y * m.density));
    const SDL_Rect window{clipLeft, clipTop, int(std::lround(m.left + (clip.x + clip.width) * m.density)) - clipLeft,
        int(std::lround(m.top + (clip.y + clip.height) * m.density)) - clipTop};
    if (window.w <= 0 || window.h <= 0)
        return;
    SDL_RenderSetClipRect(m.renderer, &window);
    if (pixels.width_ == 1 && pixels.height_ == 1 && place.degrees == 0)
        return fill(*rowOf(pixels.surface_, 0), place);
    SDL_SetTextureAlphaMod(texture, static_cast<Uint8>(std::lround(place.alpha * 255)));
    const bool turned = place.degrees != 0;
    SDL_SetTextureBlendMode(texture, pixels.solid_ && place.alpha == 1 && !turned ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
    const int flip = (place.mirrored ? SDL_FLIP_HORIZONTAL : 0) | (place.flipped ? SDL_FLIP_VERTICAL : 0);
    if (flip == 0 && !turned) {
        SDL_RenderCopyF(m.renderer, texture, nullptr, &to);
        return;
    }
    const SDL_FPoint centre{float(width / 2 - partLeft), float(height / 2 - partTop)};
    SDL_RenderCopyExF(m.renderer, texture, nullptr, &to, place.degrees, &centre, static_cast<SDL_RendererFlip>(flip));
}

void Screen::present()
{
    SDL_Renderer* const renderer = machine().renderer;
    SDL_RenderSetClipRect(renderer, nullptr);
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
    SDL_RenderClear(renderer);
    for (const Shown& one : nextPicture())
        draw(*one.pixels, one.place, one.clip);
    SDL_RenderPresent(renderer);
    nextPicture().clear();
}

Ref<Pixels> Screen::picture()
{
    Machine& m = machine();
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(m.renderer, &width, &height);
    const Ref<Pixels> picture = make<Pixels>(width, height);
    SDL_RenderReadPixels(m.renderer, nullptr, SDL_PIXELFORMAT_ARGB8888, cairo_image_surface_get_data(picture->surface_),
        cairo_image_surface_get_stride(picture->surface_));
    picture->touched();
    return picture;
}

void Screen::startTyping(double x, double y, double width, double height)
{
    const Machine& m = machine();
    if (!m.window)
        return;
    const SDL_Rect field{int(m.left + x * m.density), int(m.top + y * m.density), int(width * m.density), int(height * m.density)};
    SDL_SetTextInputRect(&field);
    SDL_StartTextInput();
}

void Screen::stopTyping()
{
    if (machine().window)
        SDL_StopTextInput();
}
