#pragma once

#include "display/DisplayObject.h"
#include "platform/Loop.h"

enum class Ease { standard, linear, quadIn, quadOut, quadInOut, sineIn, sineOut, sineInOut, backIn, backOut, bounceOut };

double eased(Ease ease, double part); // 0 at 0, 1 at 1

// Where an object is to go. What is not named stays as it is.
struct Goal {
    std::optional<double> x {}, y {}, width {}, height {}, scaleX {}, scaleY {}, rotation {}, alpha {};
    std::optional<Rect> clipRect {};
};

// A running animation. It needs nobody to hold it, and only watches what it moves.
//
//     Tween::to(box, 0.5, {.y = 120, .alpha = 1}, Ease::quadOut, {this, [this] { … }});
//
// Two animations of one object run side by side; callers that want only the newest keep the handle and stop it.
class Tween final : public Counted {
public:
    static Ref<Tween> to(
        const Ref<DisplayObject>& object, double seconds, const Goal& goal, Ease ease = Ease::standard, Callback end = {});
    // Any number: the step gets its value at each picture. It stops when its owner is gone.
    static Ref<Tween> number(const Counted* owner, double from, double to, double seconds, std::function<void(double)> step,
        Ease ease = Ease::standard, Task end = {});

    bool running() const { return running_; }
    void finish(); // jumps to the end, with its last step and its end task; nothing when it is over
    void stop(); // stays where it is; the end task never runs

    std::function<void()> onStep; // after each change

    static void stopUntilLogin(); // a new login ends the animations of the modules

private:
    friend class Animator;
    Tween() = default;
    void show(double part);

    bool running_ = true;
    double start_ = 0, length_ = 0;
    Ease ease_ = Ease::standard;
    std::function<void(double part)> move_;
    Callback end_;
};
