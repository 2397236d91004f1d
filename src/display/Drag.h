#pragma once

#include "display/DisplayObject.h"
#include "platform/Loop.h"

// Lets a finger carry an object about. The object stays on the screen, whole.
//
//     Drag::by(titleBar, window, {CommonUIGet::startDrag, CommonUIGet::stopDrag});
struct Drag {
    struct Ends {
        Task began; // the handle was pressed
        Task ended; // the finger is up, wherever, or the handle has left the screen
    };
    // The handle is the object itself or a part of it.
    static void by(const Ref<DisplayObject>& handle, const Ref<DisplayObject>& object, Ends ends = {});
};
