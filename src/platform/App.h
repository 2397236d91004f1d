#pragma once

#include "platform/Signal.h"
#include "platform/Value.h"

#include <functional>
#include <map>
#include <string>

// What the client asks of the device beside drawing, sound and network. What the machine lacks does nothing.
class App {
public:
    enum class Orientation { portrait, upsideDown, rotatedRight, rotatedLeft };

    static void exit();
    static void keepAwake(bool on);
    static Orientation orientation();
    static void orientation(Orientation wanted);
    static void browse(const std::string& address); // http and https only
    static void copy(const std::string& text);
    static std::string paste();

    static Signal<> onDeactivate; // the manager went to another application
    static Signal<> onActivate;
    // The game is about to end. A listener may raise the milliseconds that it still needs.
    static Signal<double&> onExiting;
    // The device is being turned. The listener may set `cancelled`; the picture then stays as it is.
    struct Turn {
        Orientation to;
        bool cancelled = false;
    };
    static Signal<Turn&> onTurn;
};

// A native extension of the build: the SDK of a store channel, the share dialog, the purchase service. It is called with
// texts and answers by status events.
class Extension : public Counted {
public:
    // None when this build carries no such extension.
    static Ref<Extension> open(const std::string& id);
    // What open() gives for the id from now on: builds add theirs here, tests a stand-in. None takes it away.
    static void provide(const std::string& id, std::function<Ref<Extension>()> maker);

    virtual Value call(const std::string& operation, const List<Value>& arguments) = 0;
    Signal<const std::string&, const std::string&> onStatus; // code, level
};
