#pragma once

#include "common/base/View.h"
#include "modules/office/TeamPane.h"

namespace office {

// The room. Its furniture is the buttons; the club pane and the secretary's pane open inside it.
class OfficeBack final : public View {
public:
    OfficeBack();

    // While it is pressed it shows the text of that key.
    void wire(const char* button, const char* tip, Task act);

    // A window over the room, in place of another one of its name. It leaves with the room.
    void showOver(const Ref<View>& window, bool sound = true);
    void showReport(const Ref<View>& window); // which has been asked for; it stays away from the quiz, whose clock runs

    void showSums(); // of the squad: its salaries and its market price
    void showTeamInfo(); // the figures; the club pane closes
    void showSectyImg();
    void showSalaryCap();

    const Ref<TeamPane> teamPane = add(make<TeamPane>());

private:
    void openBtns();
    void showTeamPane();
    void addBtnClick();
    void showTips(const DisplayObject& button, const char* key);
    void closeTips();

    TimerId redraw_ = 0;
};

}
