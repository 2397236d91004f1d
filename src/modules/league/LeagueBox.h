#pragma once

#include "common/kit/windows/BoxView.h"

namespace league {

// A dialog of one of the league's panes. It closes when that pane leaves the screen.
class LeagueBox : public BoxView {
public:
    enum Title { systemTitle = 1, inviteTitle = 4, postTitle, exitTitle, donationTitle };

    LeagueBox(std::string_view symbol, std::string name, DisplayObject& pane);
    void show(int title); // its field inputTxt, if it has one, takes the keyboard

protected:
    const Weak<DisplayObject> pane_;
};

}
