#include "platform/Screen.h"

#include "platform/App.h"
#include "platform/Compositor.h"
#include "platform/Heap.h"
#include "platform/Text.h"
#include "platform/inputDescriptor.h"

#include <SDL.h>

#include <algorithm>
#include <array>
#include <cmath>

namespace {

struct Machine {
    ScreenListener* listener = nullptr;
    SDL_Window* window = nullptr;
    SDL_Renderer* renderer = nullptr; // the window's
    std::unique_ptr<Compositor> compositor;
    int deviceWidth = 0, deviceHeight = 0;
    int width = 960, height = 640; // logical
    double density = 1, left = 0, top = 0; // where the logical screen lies on the device
    double memoryDensity = 1;
    TimerId preparing = 0; // the memory for what is to be shown next
    TimerId tidying = 0; // that of what is shown no more
    std::optional<int> input; // the descriptor on which the window's events arrive
    TimerId looking = 0; // for them, where there is none
    std::optional<std::array<double, 4>> typing; // the place of the field that takes the text
};

Machine& machine()
{
    static auto* machine = new Machine;
    return *machine;
}

}

// --- The device's events --------------------------------------------------------------------------------------------

namespace {

void fit()
{
    Machine& m = machine();
    int width = int(std::lround(m.width * m.memoryDensity)), height = int(std::lround(m.height * m.memoryDensity));
    SDL_RendererInfo renderer {};
    if (m.renderer) {
        SDL_GetRendererOutputSize(m.renderer, &width, &height);
        SDL_GetRendererInfo(m.renderer, &renderer);
    }
    if (!m.compositor || width != m.deviceWidth || height != m.deviceHeight)
        m.compositor = renderer.flags & SDL_RENDERER_ACCELERATED ? Compositor::ofGraphicsChip(m.renderer)
                                                                 : Compositor::inSoftware(width, height, m.renderer);
    m.deviceWidth = width;
    m.deviceHeight = height;
    m.density = std::min(double(width) / m.width, double(height) / m.height);
    m.left = std::floor((width - m.width * m.density) / 2);
    m.top = std::floor((height - m.height * m.density) / 2);
}

// A window's coordinates may be coarser than the device's pixels.
double pixelsAUnit()
{
    int units = 1, ignored;
    SDL_GetWindowSize(machine().window, &units, &ignored);
    return double(machine().deviceWidth) / std::max(1, units);
}

void placeInputMethod()
{
    const Machine& m = machine();
    if (!m.typing)
        return;
    const auto inWindow
        = [&, finer = pixelsAUnit()](double start, double logical) { return int((start + logical * m.density) / finer); };
    const auto [x, y, width, height] = *m.typing;
    const SDL_Rect field {inWindow(m.left, x), inWindow(m.top, y), inWindow(0, width), inWindow(0, height)};
    SDL_SetTextInputRect(&field);
}

constexpr int screensARoom = 3; // what a new room needs for its largest pixels

std::size_t bytesAScreen()
{
    return std::size_t(machine().deviceWidth * machine().deviceHeight) * 5;
}

void prepareMemory()
{
    cancel(std::exchange(machine().preparing, 0));
    heap::prepare(screensARoom, bytesAScreen());
}

// From a window's coordinates to the logical screen.
void tellPointer(double x, double y, void (ScreenListener::*tell)(double, double))
{
    const Machine& m = machine();
    const double finer = pixelsAUnit();
    (m.listener->*tell)((x * finer - m.left) / m.density, (y * finer - m.top) / m.density);
}

std::string keyName(SDL_Keycode key)
{
    switch (key) {
    case SDLK_AC_BACK:
    case SDLK_ESCAPE:
        return "back";
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
        return "enter";
    case SDLK_BACKSPACE:
        return "backspace";
    default:
        return text::lower(SDL_GetKeyName(key));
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
    case SDL_FINGERDOWN:
    case SDL_FINGERUP: // under X11 a captured mouse would take the end from a finger that is down
        SDL_SetHint(SDL_HINT_MOUSE_AUTO_CAPTURE, SDL_GetNumTouchFingers(event.tfinger.touchId) > 0 ? "0" : "1");
        break;
    case SDL_MOUSEMOTION:
        tellPointer(event.motion.x, event.motion.y, &ScreenListener::pointerMoved);
        break;
    case SDL_MOUSEWHEEL:
        m.listener->wheelTurned(event.wheel.preciseY != 0 ? -event.wheel.preciseY : event.wheel.preciseX);
        break;
    case SDL_KEYDOWN:
        m.listener->keyPressed(
            keyName(event.key.keysym.sym), event.key.keysym.mod & KMOD_SHIFT, event.key.keysym.mod & (KMOD_CTRL | KMOD_GUI));
        break;
    case SDL_TEXTINPUT:
        m.listener->typed(event.text.text);
        break;
    case SDL_TEXTEDITING:
        m.listener->composing(event.edit.text, event.edit.start);
        break;
    case SDL_TEXTEDITING_EXT:
        m.listener->composing(event.editExt.text, event.editExt.start);
        SDL_free(event.editExt.text);
        break;
    case SDL_RENDER_DEVICE_RESET:
        m.compositor.reset(); // phones take the textures away while another application is in front
        fit();
        m.listener->draw();
        break;
    case SDL_RENDER_TARGETS_RESET:
        m.listener->draw();
        break;
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED || event.window.event == SDL_WINDOWEVENT_EXPOSED) {
            fit();
            placeInputMethod();
            m.listener->draw();
        }
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST)
            m.listener->pointerLost(); // its end may never arrive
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

// A touch wakes a loop that sleeps. Where the system has no descriptor for that, it is looked for twice a picture.
void listenToWindow()
{
    constexpr double halfAPicture = 8;
    Machine& m = machine();
    static const bool asked = (Loop::ask(pump), true); // drawing may take events off the descriptor
    (void)asked;
    m.input = inputDescriptor(m.window);
    if (m.input)
        Loop::watch(*m.input, true, false, [](bool, bool) { pump(); });
    else
        m.looking = every(halfAPicture, nullptr, pump);
}

}

// --- The screen -----------------------------------------------------------------------------------------------------

namespace {

// Where there is no graphics chip, Mesa plays one on all cores. Our own compositor does with a tenth of that.
SDL_Renderer* createRenderer(SDL_Window* window)
{
    constexpr unsigned nameOfChip = 0x1F01; // GL_RENDERER
    SDL_Renderer* const chip = SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC);
    const auto ask = chip ? reinterpret_cast<const char* (*)(unsigned)>(SDL_GL_GetProcAddress("glGetString")) : nullptr;
    const char* const name = ask ? ask(nameOfChip) : nullptr;
    if (!name || !std::string_view(name).starts_with("llvmpipe"))
        return chip;
    SDL_DestroyRenderer(chip);
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    SDL_Renderer* const plain = SDL_CreateRenderer(window, -1, SDL_RENDERER_SOFTWARE);
    return plain ? plain : SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC); // Wayland has no other
}

}

void Screen::open(Kind kind, ScreenListener& listener)
{
    Machine& m = machine();
    close();
    m.listener = &listener;
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // the click that brings the window to the front counts
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1"); // or only the end of a long composition arrives
    if (kind == Kind::window) {
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
            throw std::runtime_error("no screen to draw on: " + std::string(SDL_GetError()));
        // Without a desktop it takes this driver, and says nothing.
        if (SDL_GetCurrentVideoDriver() == std::string("offscreen") && !SDL_getenv("SDL_VIDEODRIVER"))
            throw std::runtime_error("no screen to draw on: start the game on a desktop, as the user who sits at it");
        m.window = SDL_CreateWindow("澜星队", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, m.width, m.height,
            SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
        if (m.window)
            m.renderer = createRenderer(m.window);
        if (!m.renderer)
            throw std::runtime_error("no screen to draw on: " + std::string(SDL_GetError()));
        listenToWindow();
        SDL_StopTextInput();
    }
    fit();
    prepareMemory();
}

void Screen::close()
{
    Machine& m = machine();
    cancel(std::exchange(m.preparing, 0));
    cancel(std::exchange(m.tidying, 0));
    cancel(std::exchange(m.looking, 0));
    if (const std::optional<int> input = std::exchange(m.input, {}))
        Loop::unwatch(*input);
    m.compositor.reset();
    if (m.renderer)
        SDL_DestroyRenderer(m.renderer);
    if (m.window)
        SDL_DestroyWindow(m.window);
    m.renderer = nullptr;
    m.window = nullptr;
    m.listener = nullptr;
}

void Screen::size(int width, int height)
{
    Machine& m = machine();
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

// Whether nothing beneath it can be seen: the ground of a screen that lies over others.
bool coversAll(const Pixels& pixels, const Screen::Place& place, const Screen::Clip& clip)
{
    const auto whole = [](const auto& rect) {
        return rect.x <= 0 && rect.y <= 0 && rect.x + rect.width >= Screen::width() && rect.y + rect.height >= Screen::height();
    };
    if (place.alpha < 1 || place.degrees != 0 || !whole(place) || !whole(clip))
        return false;
    const Pixels::Part& part = pixels.seen();
    return part.solid && part.width == pixels.width() && part.height == pixels.height();
}

// Edges lie on whole pixels of the device, so that neighbours meet.
Compositor::Box onDevice(const auto& rect)
{
    const Machine& m = machine();
    const auto edge = [&](double start, double logical) { return int(std::lround(start + logical * m.density)); };
    const int left = edge(m.left, rect.x), top = edge(m.top, rect.y);
    return {left, top, edge(m.left, rect.x + rect.width) - left, edge(m.top, rect.y + rect.height) - top};
}

void lay(const Pixels& pixels, const Screen::Place& place, const Screen::Clip& clip)
{
    const Machine& m = machine();
    Compositor::Box to = onDevice(place);
    // Pictures that were made at the device's scale stay sharp; a plain colour goes from edge to edge.
    const auto length = [&](double wanted, int own, int between) {
        const double exact = wanted * m.density;
        return std::max(1, own == 1 ? between : std::abs(exact - own) < 1 ? own : int(std::lround(exact)));
    };
    to.width = length(place.width, pixels.width(), to.width);
    to.height = length(place.height, pixels.height(), to.height);
    if (const Compositor::Box window = onDevice(clip); window.width > 0 && window.height > 0)
        m.compositor->lay(pixels, to, place, window);
}

}

void Screen::prepare(Pixels& pixels)
{
    if (machine().compositor)
        machine().compositor->prepare(pixels);
}

void Screen::begin()
{
    nextPicture().clear();
}

bool Screen::show(Pixels& pixels, const Place& place, const Clip& clip)
{
    const bool ground = coversAll(pixels, place, clip);
    if (ground)
        nextPicture().clear();
    nextPicture().push_back({&pixels, place, clip});
    return ground;
}

void Screen::present()
{
    Compositor& compositor = *machine().compositor;
    compositor.clear();
    for (const Shown& one : nextPicture())
        lay(*one.pixels, one.place, one.clip);
    compositor.present();
    nextPicture().clear();
    constexpr double betweenTaps = 250;
    if (!machine().preparing)
        machine().preparing = laterAnyway(betweenTaps, prepareMemory, Through::always);
}

void Screen::giveMemoryBack()
{
    constexpr double afterTheNextRoomCame = 1500;
    cancel(machine().tidying);
    const Task tidy = [] { heap::giveBackAllBut(screensARoom, bytesAScreen()); };
    machine().tidying = laterAnyway(afterTheNextRoomCame, tidy, Through::always);
}

Ref<Pixels> Screen::picture()
{
    const Machine& m = machine();
    const Ref<Pixels> picture = make<Pixels>(m.deviceWidth, m.deviceHeight);
    m.compositor->read(*picture);
    picture->touched();
    return picture;
}

bool Screen::hidden()
{
    return machine().window && SDL_GetWindowFlags(machine().window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN);
}

void Screen::startTyping(double x, double y, double width, double height)
{
    if (!machine().window)
        return;
    if (std::exchange(machine().typing, {{x, y, width, height}}))
        SDL_StopTextInput(); // or what is being composed for the last field goes on in this one
    placeInputMethod();
    SDL_StartTextInput();
}

void Screen::stopTyping()
{
    machine().typing.reset();
    if (machine().window)
        SDL_StopTextInput();
}
