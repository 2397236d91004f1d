#include "modules/pkHall/RoomList.h"

#include "common/kit/buttons/Close_Btn.h"
#include "modules/pkHall/PKHallConst.h"
#include "modules/pkHall/clubLines.h"

namespace pkHall {

RoomList::RoomList(int ownRoom, std::function<void(int room)> pick)
    : View("PkHall_RoomList", "PkHall")
    , pick_(std::move(pick))
    , marker_(make<Clip>("PkHall_RightMc"))
{
    name = "RoomList";
    write("title", w("grade_btn"));
    const Ref<Close_Btn> cross = add(make<Close_Btn>());
    cross->name = "closeBtn";
    cross->init([this] { leave(); }, width() - cross->width() - 8, 4);
    for (int room = PKHallConst::firstRoom; room < PKHallConst::roomNum; ++room)
        addGradeBtn(room, room == ownRoom);
    marker_->name = "RightMc";
    marker_->deaf = true;
}

void RoomList::addGradeBtn(int room, bool own)
{
    const std::string key = "room" + std::to_string(room);
    const Ref<View> button = make<View>("PkHall_GradeBtn");
    button->name = key;
    button->part<Clip>("face/bg1")->stopAt(room - PKHallConst::firstRoom + 1);
    button->writeHtml("face/txt", coloured(w(key), own ? ownColour : "#ffffff"));
    ObjUtil::lightUnderPointer(*button, *button->part("face/bg2"));
    put("place" + std::to_string(room), button);
    ObjUtil::partButton(button, [this, room, button = button.get()] {
        add(marker_)->place(button->x(), button->y());
        leave();
        pick_(room);
    });
}

}
