#include "platform/App.h"

#include "platform/Loop.h"

#include <SDL.h>

Signal<> App::onDeactivate;
Signal<> App::onActivate;
Signal<double&> App::onExiting;
Signal<App::Turn&> App::onTurn;

namespace {

App::Orientation held = App::Orientation::rotatedRight;
std::string pocket; // what was copied on a machine without a clipboard

std::map<std::string, std::function<Ref<Extension>()>>& makers()
{
    static auto* makers = new std::map<std::string, std::function<Ref<Extension>()>>;
    return *makers;
}

}

void App::exit()
{
    double wait = 0;
    onExiting(wait);
    laterAnyway(wait, Loop::quit, Through::always);
}

void App::keepAwake(bool on)
{
    if (!SDL_WasInit(SDL_INIT_VIDEO))
        return;
    if (on)
        SDL_DisableScreenSaver();
    else
        SDL_EnableScreenSaver();
}

App::Orientation App::orientation()
{
    return held;
}

void App::orientation(Orientation wanted)
{
    held = wanted;
}

void App::browse(const std::string& address)
{
    if (!address.starts_with("http://") && !address.starts_with("https://"))
        report("not a web address: " + address);
    else if (SDL_WasInit(SDL_INIT_VIDEO) && SDL_OpenURL(address.c_str()) != 0)
        report("no browser opens " + address);
}

void App::copy(const std::string& text)
{
    pocket = text;
    if (SDL_WasInit(SDL_INIT_VIDEO))
        SDL_SetClipboardText(text.c_str());
}

std::string App::paste()
{
    if (!SDL_WasInit(SDL_INIT_VIDEO))
        return pocket;
    char* const text = SDL_GetClipboardText();
    const std::string pasted = text ? text : "";
    SDL_free(text);
    return pasted;
}

Ref<Extension> Extension::open(const std::string& id)
{
    const auto maker = makers().find(id);
    return maker == makers().end() ? nullptr : maker->second();
}

void Extension::provide(const std::string& id, std::function<Ref<Extension>()> maker)
{
    if (maker)
        makers()[id] = std::move(maker);
    else
        makers().erase(id);
}
