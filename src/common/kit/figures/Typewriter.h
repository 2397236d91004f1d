#pragma once

#include "display/TextField.h"
#include "platform/Loop.h"

// Writes a text into a field letter by letter, as somebody speaks. Only letters take time: markup is there whole or not at
// all. It stops, and what was to follow never runs, when it goes itself or when its field leaves the screen.
//
//     typing_.type(part<TextField>("saytxt"), w("welcome"), 30, [this] { showButton(); });
class Typewriter {
public:
    Typewriter() = default;
    Typewriter(const Typewriter&) = delete;
    ~Typewriter() { stop(); }

    // In place of what it was typing. An empty text is done at once.
    void type(const Ref<TextField>& field, const std::string& html, double millisecondsALetter, Task then = {});
    void stop();

private:
    TimerId timer_ = 0;
};
