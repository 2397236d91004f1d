#pragma once

#include "common/base/View.h"
#include "common/util/RunTime.h"

// A small window that goes at the next press elsewhere. It is made once and shown many times, also on the screens of other
// modules, and outlives them.
class Fleeting : public View, public Lasting {
public:
    using View::View;

    void close(); // with the window sound
    Weak<DisplayObject> opener; // a press on it is left to its own listener

protected:
    void enteredStage() override;
    void leftStage() override;
    void keepOnScreen();

private:
    Listening presses_;
};
