#pragma once

#include "platform/Loop.h"
#include "platform/Pixels.h"
#include "platform/Value.h"

#include <string>

// Where a screen's input goes. Positions are in logical pixels.
class ScreenListener {
public:
    virtual ~ScreenListener() = default;
    virtual void pointerPressed(double x, double y) = 0;
    virtual void pointerMoved(double x, double y) = 0;
    virtual void pointerReleased(double x, double y) = 0;
    virtual void pointerLost() = 0; // the window is left while it is pressed
    virtual void wheelTurned(double notches) = 0; // of a mouse; towards the end of a list
    virtual void keyPressed(const std::string& key, bool shift, bool control) = 0; // "enter", "back", "left", "a" …
    virtual void typed(const std::string& text) = 0;
    virtual void composing(const std::string& text, int caret) = 0; // what the input method shows before it is chosen
    virtual void draw() = 0; // the window needs its picture again
};

// The window, or a picture in memory when there is none. The logical screen is 960 by 640 (1136 by 640 on the tall phone);
// it is scaled to the device with bars where the shape differs.
class Screen {
public:
    enum class Kind { window, memory };

    static void open(Kind kind, ScreenListener& listener);
    static void close();
    static void size(int width, int height); // the logical screen
    static int width();
    static int height();
    static double density(); // device pixels a logical pixel: what is drawn sharp is drawn at this scale
    static void density(double wanted); // of a screen in memory that is opened from now on

    // One picture: begin, then show finished pixels from back to front, then present.
    struct Place {
        double x, y, width, height; // where the pixels go, in logical pixels
        double degrees = 0; // then turned about their centre, clockwise
        bool mirrored = false; // left and right change places, before the turn
        bool flipped = false; // above and below change places
        double alpha = 1;
    };
    struct Clip {
        double x, y, width, height;
    };
    static void begin();
    static bool show(Pixels& pixels, const Place& place, const Clip& clip); // true: it covers all that came before
    static void present();
    static void prepare(Pixels& pixels); // hands them to the device now, not in the picture that first shows them
    static void giveMemoryBack(); // something large has closed: soon all that is free goes, but for the next room's pixels
    // What was presented last.
    static Ref<Pixels> picture();
    static bool hidden(); // nobody sees the window: it is minimised

    // The device's keyboard, with the place of the field that takes the text.
    static void startTyping(double x, double y, double width, double height);
    static void stopTyping();
};
