#pragma once

#include "display/DisplayObject.h"

// A finger that taps on quickly at one place means what lay there when it began. Nobody has read by then what has come up under
// it since, what has been laid bare or what a button has come to say, so that takes no tap. Only the same thing made anew still
// does, as an entry of a list with one less in stock, and what has the same name, as the cross of the window beneath.
class QuickTaps {
public:
    bool passesOver(const DisplayObject& touched, Point at) const;
    bool press(const DisplayObject& touched, Point at); // false when it passes over what it touches
    void end() { since_ = 0; } // by a drag

private:
    // By this one knows it again when it is made anew.
    struct Thing {
        std::string name;
        std::size_t words;
        bool operator==(const Thing&) const = default;
    };
    bool goesOn(Point at) const;

    std::uint64_t since_ = 0; // what had happened when the first of them began; 0 when no tap came before
    Point at_; // where and when the last one came
    double when_ = 0;
    Weak<const DisplayObject> actor_; // what took the last tap
    std::vector<Thing> pressed_; // it and all that it stood in, from the inside out
};
