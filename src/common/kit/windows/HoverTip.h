#pragma once

#include "display/DisplayObject.h"
#include "platform/Loop.h"

// A tip that a mouse opens by resting on an object. A finger opens it by a press, and closes it by the next one, on the
// object or elsewhere. It goes when the object leaves the screen.
struct HoverTip {
    // The shared bubble beside the finger. The text is asked for at each opening; an empty one opens nothing, and closes it
    // when there is nothing more to say.
    static void on(const Ref<DisplayObject>& object, std::function<std::string()> html, double width = 200);
    // Any other tip.
    static void on(const Ref<DisplayObject>& object, Task open, Task close);
    // Of a button, whose tap does something else: the shared bubble, under that name, only while the pointer is over it.
    static void whileOver(DisplayObject& button, const std::string& name, const std::string& html, double width = 200);
};
