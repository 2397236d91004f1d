#include "modules/draft/DraftHouseBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "modules/draft/DraftHouseMediator.h"
#include "modules/draft/RoomDoor.h"

namespace draft {

namespace {

constexpr double firstDoorX = 72, doorStep = 236;
}

DraftHouseBack::DraftHouseBack(DraftHouseMediator& hall)
    : BaseMC("Draft_DraftHouseBack", "Draft")
    , hall_(hall)
{
    name = "DraftHouse";
    fillScreen("draftHallBack");
    write("title", w("xuanxiuguan"));
    addCross(&hall);
}

void DraftHouseBack::beClose()
{
    hall_.leaving();
    BaseMC::beClose();
}

void DraftHouseBack::showAllowance(const Allowance& allowance)
{
    writeHtml("msg",
        w("LessDraftNum", say::usedOf(allowance.finishFreeDraftNum, allowance.freeDraftNum),
            say::usedOf(allowance.finishPayDraftNum, DraftConst::payDraftNum)));
}

void DraftHouseBack::addDraftTabs()
{
    const Ref<TabPanel> tabs = CommonUIGet::getTabs({w("draftroom")}, {Hear([] {})});
    tabs->name = "DraftTabs";
    put("pos_tabs", tabs);
}

void DraftHouseBack::showDoors(const std::map<int, Ref<DraftData>>& rooms)
{
    if (strip_)
        return;
    if (Global::lang == "zh-cn")
        addDraftTabs();
    write("msg2", w(rooms.empty() ? "noRooms" : "huadong"));
    strip_ = make<Container>();
    int number = 0;
    for (const auto& [id, room] : rooms) {
        const double x = firstDoorX + doorStep * number++;
        const Ref<View> plate = strip_->add(make<View>("HouseNo"));
        plate->x(x);
        plate->write("numTxt", w("roomNo", number));
        strip_->add(make<RoomDoor>(hall_, room, DraftConst::opensLater))->x(x);
    }
    const Rect room = part("pos_doors")->bounds();
    const Ref<TouchScrollPane> pane = add(make<TouchScrollPane>());
    pane->name = "doors";
    pane->verticalScrollPolicy = TouchScrollPane::OFF;
    pane->setScroll(-x(), room.y, Global::mainWidth, room.height);
    pane->source(strip_);
}

void DraftHouseBack::changeDoor(const Ref<DraftData>& room)
{
    const Ref<RoomDoor> old = strip_ ? strip_->find("Draft_Room_" + std::to_string(room->roomId)).as<RoomDoor>() : nullptr;
    if (!old || old->follow(room))
        return;
    strip_->add(make<RoomDoor>(hall_, room, old->room->state))->x(old->x());
    old->leave();
}

}
