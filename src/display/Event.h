#pragma once

#include "display/Geometry.h"
#include "platform/Signal.h"
#include "platform/Value.h"

#include <concepts>
#include <cstdint>
#include <functional>
#include <string_view>

class DisplayObject;

// The names of what happens to display objects. Widgets add names of their own.
namespace events {
using Type = std::string_view;
inline constexpr Type click = "click";
inline constexpr Type doubleTap = "doubleTap"; // after the second of two quick clicks at one place
inline constexpr Type press = "press";
inline constexpr Type release = "release";
inline constexpr Type move = "move";
inline constexpr Type over = "over"; // onto the object or one of its children
inline constexpr Type out = "out"; // off the object or one of its children
inline constexpr Type rollOver = "rollOver"; // onto the object from outside it; does not bubble
inline constexpr Type rollOut = "rollOut";
inline constexpr Type added = "addedToStage"; // for each object of the subtree, at once
inline constexpr Type removed = "removedFromStage";
inline constexpr Type frame = "frame"; // each tick of the 30 a second, while on the stage
inline constexpr Type key = "key"; // text: the key's name; to the field with the focus, else to the stage
inline constexpr Type change = "change"; // the manager typed into a field
inline constexpr Type focusIn = "focusIn";
inline constexpr Type focusOut = "focusOut";
inline constexpr Type link = "link"; // text: what the link in a text names
inline constexpr Type scroll = "scroll";
inline constexpr Type wheel = "wheel"; // data: so many notches towards the end of a list
}

struct Event {
    explicit Event(events::Type type, Value data = {})
        : type(type)
        , data(std::move(data))
    {
    }

    events::Type type;
    Value data;
    std::string text;
    bool bubbles = true;

    DisplayObject* target = nullptr; // what it happened to
    DisplayObject* current = nullptr; // whose listener runs now
    DisplayObject* related = nullptr; // over and out: where the pointer came from or went to
    Point at; // the pointer on the stage
    bool shift = false;
    bool control = false;

    void stop() { stopped = true; } // the other listeners of this object still hear it
    void stopAtOnce() { stopped = stoppedAtOnce = true; } // nobody else hears it
    void keepFromField() { keptFromField = true; } // a key: the field with the focus does not get it
    bool keptFromField = false;
    bool stopped = false;
    bool stoppedAtOnce = false;
    std::uint64_t began = ~std::uint64_t(0); // who starts to listen after that, wherever on its way, does not hear it
};

// What a listener or an action may be: a function of the event, one that does not care for it, or none.
class Hear {
public:
    Hear() = default;
    Hear(std::nullptr_t) { }
    template <class F>
    Hear(F hear) requires(std::invocable<F&, Event&>)
        : hear_(std::move(hear))
    {
    }
    template <class F>
    Hear(F hear) requires(std::invocable<F&> && !std::invocable<F&, Event&>)
        : hear_([hear = std::move(hear)](Event&) mutable { hear(); })
    {
    }
    explicit operator bool() const { return static_cast<bool>(hear_); }
    void operator()(Event& event) const { hear_(event); }
    void operator()() const
    {
        Event none("");
        hear_(none);
    }

private:
    std::function<void(Event&)> hear_;
};
