/*
 * Scales a player figure to the width of a named place and stands it there, just above that place
 * in the drawing order.
 */
#include "modules/buildTeam/fit.h"

namespace buildTeam {

void fit(Container& screen, const Ref<PlayerFigure>& player, const char* place)
{
    const Rect room = screen.child<DisplayObject>(place)->bounds();
    const Ref<DisplayObject> frame = player->find("bg") ? player->find("bg") : player->child<DisplayObject>("PlayerImg");
    const Rect size = frame->bounds();
    const double scale = room.width / size.width;
    player->scale(scale);
    // Takes out the frame's own scaled offset: room.x 50, size.x -10 and scale 2 give 70, which
    // puts the frame's left edge at 50.
    player->place(room.x - size.x * scale, room.bottom() - size.bottom() * scale);
    screen.insert(player, screen.indexOf(screen.find(place).get()) + 1);
}

}
