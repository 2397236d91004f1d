#pragma once

#include "display/Clip.h"
#include "display/TextField.h"
#include "display/Tween.h"

// A text that comes up on top of everything, stays for a while and goes by itself. It never catches a touch. There is one
// object of each kind; a newer text takes the place of the older one at once.
class FloatingText : public Clip {
public:
    std::string msg; // the last text

protected:
    explicit FloatingText(const std::string& name);
    void write(const std::string& html);
    // Comes up at the place and goes from there; rise is how far it moves on both ways.
    void appear(double x, double y, double rise, double milliseconds);

private:
    void disappear(double y);

    const Ref<Clip> u;
    const Ref<DisplayObject> back_;
    const Ref<TextField> txt_;
    Ref<Tween> moving_;
    TimerId next_ = 0;
};
