#include "engine/Start.h"
#include "platform/SecretService.h"

#include <SDL.h>

#include <csignal>
#include <iostream>

namespace {

// Where programs of this user keep their data.
std::string ownFolder()
{
    char* const path = SDL_GetPrefPath("", "lanxing");
    const std::string folder = path ? path : ".";
    SDL_free(path);
    return folder;
}

}

// The game in a window.
int main(int count, char** arguments)
{
    std::signal(SIGPIPE, SIG_IGN); // the game goes on when nobody reads its reports any more
    Start start {APPLICATION_FILES, ownFolder(), {}, Screen::Kind::window, secretService()};
    for (int i = 1; i < count; i += 2)
        if (!start.option(arguments[i], i + 1 < count ? arguments[i + 1] : nullptr)) {
            std::cerr << "lanxing [--home DIR] [--set NAME=VALUE]...\n";
            return 2;
        }
    try {
        const Client client(start);
        Loop::run();
    } catch (const std::exception& problem) {
        std::cerr << problem.what() << '\n';
        return 1;
    }
    return 0;
}
