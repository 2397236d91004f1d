/*
 * Makes a captioned button and centres it on a named part of the screen's art, which gives only
 * the room.
 */
#include "modules/buildTeam/addButton.h"

namespace buildTeam {

Ref<GeneralBtn> addButton(Container& screen, const char* place, const char* caption, Task act, const char* art)
{
    const Rect room = screen.child<DisplayObject>(place)->bounds();
    const Ref<GeneralBtn> button = screen.add(make<GeneralBtn>(true, art));
    button->name = caption;
    button->init(caption, std::move(act), GeneralBtn::keep, GeneralBtn::keep, "", "#ffffff", 28);
    // Room at 100, 200 wide, with a button 121 wide: 139.5, rounded to the whole pixel 140.
    button->place(
        std::round(room.x + (room.width - button->width()) / 2), std::round(room.y + (room.height - button->height()) / 2));
    return button;
}

}
