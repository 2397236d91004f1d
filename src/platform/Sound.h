#pragma once

#include "platform/Signal.h"

#include <string>

// An MP3 file that sounds once. Without a device to play on, it lasts as long and is silent.
class Sound : public Counted {
public:
    enum class Kind { music, effect }; // one music track at a time, effects over each other and the music

    // Reads the file and hands it over later, as an event; none when it can't be played.
    static Ref<Sound> load(const std::string& path, Kind kind, std::function<void(const Ref<Sound>&)> loaded);
    static bool available(); // the device has a sound output
    static Signal<const std::string&> onPlay; // the path of each file that begins to sound

    virtual double length() const = 0; // milliseconds
    // False when no channel is free. The end is told once, only when it has played to its end. Until then nobody needs to
    // hold the sound.
    virtual bool play(double volume, std::function<void()> ended) = 0;
    virtual double volume() const = 0; // 0 to 1
    virtual void volume(double volume) = 0;
    virtual void stop() = 0; // nothing more is told, also when it is still loading
};
