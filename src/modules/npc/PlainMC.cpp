#include "modules/npc/PlainMC.h"

namespace npc {

PlainMC::PlainMC()
    : Clip("PlainMC")
{
    name = "plainMc";
    deaf = childrenDeaf = true;
    stopAt("west");
    visible(false);
}

void PlainMC::flyTo(int logo)
{
    constexpr double flightSeconds = 2;
    const Ref<DisplayObject> anchor = parent()->find("txt" + std::to_string(logo));
    if (!anchor)
        return;
    const Rect room = anchor->bounds();
    const Point target {room.x + room.width / 2, room.y + room.height / 2};
    if (flight_)
        flight_->stop();
    if (!visible()) {
        visible(true);
        return place(target.x, target.y);
    }
    if (x() < target.x)
        stopAt("east");
    flight_ = Tween::to(this, flightSeconds, {.x = target.x, .y = target.y}, Ease::sineInOut);
}

}
