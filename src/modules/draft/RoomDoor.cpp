#include "modules/draft/RoomDoor.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/StateUtil.h"
#include "modules/draft/DraftHouseMediator.h"

namespace draft {

namespace {

bool hasSeats(const DraftData& room)
{
    return room.state == DraftConst::open && room.teamNum < DraftConst::seats;
}

}

RoomDoor::RoomDoor(DraftHouseMediator& hall, const Ref<DraftData>& room, int oldState)
    : View("Draft_RoomDoor", "Draft")
    , room(room)
{
    name = "Draft_Room_" + std::to_string(room->roomId);
    const int state = room->state;
    const bool shut = state == DraftConst::opensLater || state == DraftConst::closed;
    part<Clip>("door")->stopAt(shut ? "shut" : "open");
    part("light")->visible(!shut);
    write("grademsg", w("LimitGradeInto", room->min, room->max));
    part("grademsg")->filters({StateUtil::glow_black});
    write("opentime", w(state == DraftConst::closed ? "closed" : "opened"));
    write("SmallDoor/face/txt", w("early"));
    onTap("SmallDoor", [this, &hall] { hall.enterRoom(*this->room, true); })->visible(false);

    if (!shut)
        standOpen(oldState == DraftConst::opensLater);
    if (state == DraftConst::opensLater)
        countTime(ObjUtil::toNumber(room->neetTime));
    else if (hasSeats(*room))
        offer(
            w("Into", w("fill", room->teamNum)), [this, &hall] { hall.enterRoom(*this->room, false); }, "Source_GeneralBtn");
    else if (state == DraftConst::underWay)
        offer(
            w("LookOn"), [this, &hall] { hall.watch(this->room->roomId); }, GeneralBtn::quiet);
    else if (state == DraftConst::closed)
        onTap("door", [this] { CommonUIGet::alertBox(w("cannotEnter")); });
}

bool RoomDoor::follow(const Ref<DraftData>& now)
{
    if (now->state != room->state || hasSeats(*now) != hasSeats(*room))
        return false;
    room = now;
    write("grademsg", w("LimitGradeInto", room->min, room->max));
    if (room->state == DraftConst::opensLater)
        countTime(ObjUtil::toNumber(room->neetTime));
    else if (hasSeats(*room))
        part<GeneralBtn>("enterBtn")->text(w("Into", w("fill", room->teamNum)));
    return true;
}

void RoomDoor::standOpen(bool swings)
{
    constexpr double ajar = 0.3;
    if (swings)
        Tween::to(part("door/rightdoor"), 1, {.scaleX = ajar});
    else
        part("door/rightdoor")->scaleX(ajar);
    const Ref<DisplayObject> door = part("door");
    door->on(events::rollOver, [door = door.get()] { door->filters({StateUtil::glow_white}); });
    door->on(events::rollOut, [door = door.get()] { door->filters({}); });
}

// On the click: a press may be the beginning of a drag.
void RoomDoor::offer(const std::string& caption, const Task& act, std::string_view art)
{
    addButton("enterBtn", caption, {}, art)->on(events::click, act);
    onTap("door", act);
}

void RoomDoor::countTime(double milliseconds)
{
    showWait(0);
    if (milliseconds < 1000)
        part("SmallDoor")->visible(false);
    countdown_.start(this, milliseconds / 1000, [this, milliseconds](int passed) {
        const double left = milliseconds - 1000.0 * passed;
        const int seconds = countdown_.left();
        const bool lastMinute = passed == 0 ? seconds > 1 && seconds <= DraftConst::smallDoorSeconds
                                            : part("SmallDoor")->visible() || seconds < DraftConst::smallDoorSeconds;
        part("SmallDoor")->visible(lastMinute && seconds > 0);
        showWait(left);
    });
}

void RoomDoor::showWait(double milliseconds)
{
    const auto figure
        = [](double number) { return "<font color='#ff0000' size='24'><b>" + Value(std::floor(number)).text() + "</b></font>"; };
    writeHtml("opentime", w("OpenTime", figure(milliseconds / 60'000), figure(std::fmod(milliseconds / 1000, 60))));
}

}
