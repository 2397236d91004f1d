#pragma once

#include <optional>

struct SDL_Window;

// The file descriptor that can be read when the window has events, where its system has one.
std::optional<int> inputDescriptor(SDL_Window* window);
