#pragma once

#include "display/Geometry.h"

#include <optional>

// Marks a window that fills the screen from inside a scene: the chat's tag and the marquee step aside for it. What lies over
// the home screen needs no mark.
class FullWindow {
public:
    // The city, the court, the office and the match leave room for what floats over them; nothing else does.
    static bool shows();
    // Where on the stage a notice may run, when a room on top keeps a place for it: the guide "noticePos" of its art.
    static std::optional<Rect> noticePlace();

protected:
    ~FullWindow() = default;
};
