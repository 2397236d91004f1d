#pragma once

#include "display/Container.h"
#include "display/QuickTaps.h"
#include "platform/Loop.h"
#include "platform/Screen.h"

class TextField;

// The root of what is shown. It turns the device's input into events, ticks the clips 30 times a second, and draws the
// screen anew only when something changed that is neither hidden nor covered, at most 60 times a second. Moves
// of the pointer are told once a tick.
class Stage final : public Container, private ScreenListener {
public:
    static Ref<Stage> open(Screen::Kind kind, int width = 960, int height = 640);
    ~Stage() override;

    int stageWidth() const;
    int stageHeight() const;
    void resize(int width, int height); // the tall phone

    static constexpr double doubleTapMilliseconds = 400;
    Point pointerPlace() const { return pointer_; }
    Point lastPress() const { return pressedAt_; }
    Ref<DisplayObject> touchedAt(Point stage) { return touched(stage); } // what a finger there would touch
    DisplayObject& liesAt(Point stage); // the same, also while an answer is awaited and no finger gets through
    bool passesOver(Point stage) { return taps_.passesOver(*this, stage); } // what nobody can have read yet
    void answered(double asked); // what a tap has asked for then, and it has cost something
    bool pointerDown() const { return pressed_; }
    // What a finger or a key is acting on, while that is heard; none when something else happens, as a message or a timer.
    Ref<DisplayObject> inHand() const { return inHand_.lock(); }
    // The field that the keyboard writes into; none takes it away.
    Ref<TextField> focus() const;
    void focus(Ref<TextField> field);

    // Draws at once when something changed; true when it did.
    bool refresh();
    bool paintsByItself = true; // not while the clock is turned by hand: nobody looks at the pictures in between
    struct Timings {
        int pictures = 0;
        double slowest = 0; // milliseconds of real time
        double last = 0;
    };
    Timings& timings() { return timings_; } // since somebody last emptied them

    Signal<> onPicture; // 60 times a second, before the screen is drawn

    // What a finger and a keyboard do, for scripts and tests, in logical pixels of the stage.
    void pointerPressed(double x, double y) override;
    void pointerMoved(double x, double y) override;
    void pointerReleased(double x, double y) override;
    void pointerLost() override;
    void wheelTurned(double notches) override;
    void keyPressed(const std::string& key, bool shift = false, bool control = false) override;
    void typed(const std::string& text) override;
    void composing(const std::string& text, int caret) override;

    // The device's back key; it never leaves the application by itself.
    Signal<> onBack;

private:
    friend class DisplayObject;
    Stage() = default;
    void draw() override;
    int framesSinceTick();
    void tick();
    void wantPicture();
    void wake(); // a still screen sleeps from tick to tick
    void nextPicture();
    static void findTicking(const Container& container, std::vector<Ref<DisplayObject>>& into);
    void deliverMove();
    bool onlyRolled() const;
    Ref<DisplayObject> meant();
    void hover(const Ref<DisplayObject>& now);
    void tellPointer(
        events::Type type, const Ref<DisplayObject>& target, const Ref<DisplayObject>& related = nullptr, bool bubbles = true);
    DisplayObject* touched(Point stage) override;
    void act(Event& event, const Ref<DisplayObject>& target);

    bool changed_ = true; // since the last picture
    bool changedSinceTick_ = false;
    TimerId pictures_ = 0;
    int picturesLeft_ = 0;
    // As the screen's canvas counts: where it stands, where the last picture began, and that picture's uppermost full ground.
    static inline std::uint64_t progress_ = 0;
    std::uint64_t pictureBegan_ = 0, lastGround_ = 0;
    bool moved_ = false; // the pointer, since the last tick
    Point pointer_;
    bool pressed_ = false;
    std::vector<Weak<DisplayObject>> under_; // what the pointer is over, from the inside out
    Weak<DisplayObject> inHand_;
    Weak<DisplayObject> pressedOn_; // a click needs press and release on the same target
    Point pressedAt_;
    QuickTaps taps_;
    Weak<DisplayObject> clickedOn_; // the last click, which may be the first of a double tap
    Point clickedAt_;
    double clickedWhen_ = 0;
    Weak<TextField> focus_;
    Timings timings_;
    double tickedWhen_ = Clock::now();
    int framesATick_ = 1; // that a clip goes on by
    double framesOwed_ = 0;
};
