#pragma once

#include "platform/Screen.h"

#include <memory>

struct SDL_Renderer;

// Lays finished pixels on each other to make the screen's picture. All its measures are whole pixels of the device.
class Compositor {
public:
    struct Box {
        int x, y, width, height;
    };

    static std::unique_ptr<Compositor> ofGraphicsChip(SDL_Renderer* window);
    static std::unique_ptr<Compositor> inSoftware(int width, int height, SDL_Renderer* window); // none: it stays in memory
    virtual ~Compositor() = default;

    virtual void clear() = 0;
    // The pixels fill the box; of the place, only how they are turned, mirrored and faded counts.
    virtual void lay(const Pixels& pixels, const Box& to, const Screen::Place& how, const Box& clip) = 0;
    virtual void present() = 0;
    virtual void prepare(const Pixels&) { }
    virtual void read(Pixels& into) = 0; // what was presented last
};
