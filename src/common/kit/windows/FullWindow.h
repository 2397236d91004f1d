#pragma once

// Marks a window that fills the screen from inside a scene: the chat's tag and the marquee step aside for it. What lies over
// the home screen needs no mark.
class FullWindow {
public:
    // The city, the court, the office and the match leave room for what floats over them; nothing else does.
    static bool shows();

protected:
    ~FullWindow() = default;
};
