#pragma once

#include "display/DisplayObject.h"
#include "platform/Loop.h"

// Lets a finger carry an object about. The object stays on the screen, whole or with a strip of its top.
//
//     Drag::by(titleBar, window, {CommonUIGet::startDrag, CommonUIGet::stopDrag});
struct Drag {
    struct Ends {
        Task began; // the handle was pressed
        Task ended; // the finger is up, wherever, or the handle has left the screen
    };
    static constexpr Point whole {1e9, 1e9};
    // The handle is the object itself or a part of it.
    static void by(const Ref<DisplayObject>& handle, const Ref<DisplayObject>& object, Ends ends = {}, Point stays = whole);
};
