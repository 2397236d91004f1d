#pragma once

// Marks a window that fills the screen from inside a scene: the chat's tag steps aside for it. What lies over the home screen
// needs no mark.
class FullWindow {
protected:
    ~FullWindow() = default;
};
