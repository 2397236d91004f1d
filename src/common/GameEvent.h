#pragma once

#include "display/Event.h"

// The pointer's events by the names that screens use.
struct GameEvent {
    static constexpr events::Type CLICK = events::click;
    static constexpr events::Type MOUSE_DOWN = events::press;
    static constexpr events::Type MOUSE_UP = events::release;
    static constexpr events::Type MOUSE_MOVE = events::move;
    static constexpr events::Type MOUSE_OVER = events::over;
    static constexpr events::Type MOUSE_OUT = events::out;
    static constexpr events::Type ROLL_OVER = events::rollOver;
    static constexpr events::Type ROLL_OUT = events::rollOut;
};
