#pragma once

#include "platform/Loop.h"

#include <string>
#include <vector>

namespace rookie {

// One step of the guide: what the secretary says, and which control is to be used. Controls are named as display/Sight.h
// finds them, and the step is drawn wherever they stand.
struct RookieVO {
    enum Type {
        speech = 1, // a tap on her words moves on
        operate,
        speechAndOperate,
        question,
        gift,
        arrowOnly, // nothing is dimmed or blocked, and it waits for ever
    };
    // A control in a hole that holds several. It is pointed at while `when` is seen, if that is given.
    struct Aim {
        std::string control;
        std::string when {};
    };

    int id = 0; // of a row: the club's helpStep; sub-steps have none
    Type type = operate;
    std::string word {}; // markup; a question is "number|question|right answer|wrong answer|reward"
    std::vector<std::string> hole {}; // lies around these controls
    std::vector<std::string> lit {}; // not dimmed, and not to be touched either: the card of a button, what she speaks of
    std::vector<Aim> aims {}; // the first that is seen; none: the hole
    bool arrow = true; // false: the hand alone points
    bool drag = false; // the hole is a band across the control, and nothing points
    // With a hole the guide catches the tap and runs this, without one the tap on her words does. A hole without an action
    // lets the tap through.
    Task callBack {};
};

}
