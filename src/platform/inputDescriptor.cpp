#include "platform/inputDescriptor.h"

// In a file of its own: the window system's headers take names that are ours, as Screen.
#include <SDL_syswm.h>

std::optional<int> inputDescriptor(SDL_Window* window)
{
    SDL_SysWMinfo about;
    SDL_VERSION(&about.version);
    if (!SDL_GetWindowWMInfo(window, &about))
        return {};
#ifdef SDL_VIDEO_DRIVER_X11
    if (about.subsystem == SDL_SYSWM_X11)
        return ConnectionNumber(about.info.x11.display);
#endif
    return {};
}
