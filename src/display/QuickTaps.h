#pragma once

#include "display/DisplayObject.h"

// A finger that taps on at one place means what it pressed there last. What else has come to lie there since, come up, been laid
// bare or said by a button, takes no tap until he can have read it: after 300 ms without a tap, or 700 ms however he taps on.
// What is like the last one takes each tap: the same thing made anew, as an entry of a list with one less in stock, or one that
// has the same name and says the same, as the cross of the window beneath.
//
// But when his tap has cost something and the answer took its time, the same thing takes none in the answer's first 300 ms: he
// taps because nothing had happened.
class QuickTaps {
public:
    void look(Stage& stage); // from tick to tick: what lies where he tapped last
    bool passesOver(Stage& stage, Point at);
    bool press(Stage& stage, Point at); // false when it passes over what lies there
    void end() { pressed_.clear(); } // by a drag
    bool answered(double asked); // what has cost something, and was asked for then; true when he has to read that first

private:
    // By this one knows it again when it is made anew.
    struct Thing {
        std::string name;
        std::size_t words;
        bool operator==(const Thing&) const = default;
    };
    bool goesOn(Point at) const;
    bool isUnread() const;

    Point at_; // where he tapped last
    double tapped_ = 0; // and when
    double came_ = 0; // when something came to lie there, or was pressed there
    Weak<const DisplayObject> lies_; // what lies there
    std::size_t says_ = 0; // its words, when it is a button
    double began_ = 0; // when he began to tap there
    double answered_ = -1e9; // when the late answer came to what he paid for there
    std::uint64_t since_ = 0; // what had happened when he pressed something last
    Weak<const DisplayObject> actor_; // what he pressed
    std::vector<Thing> pressed_; // the same and all that it stood in, from the inside out; none after a drag
};
