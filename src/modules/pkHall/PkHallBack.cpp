#include "modules/pkHall/PkHallBack.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "modules/pkHall/PKHallConst.h"
#include "records/club.h"

namespace pkHall {

PkHallBack::PkHallBack()
    : BaseMC("PkHall_PkHallBack", "PkHall")
{
    addWindow(w("real_title"));
    gradeBtn = addButton("gradeBtn", w("grade_btn"), {}, GeneralBtn::quiet);
    createBtn = addButton("createBtn", w("createBtn"), {});
    quickBtn = addButton("quickBtn", w("quickBtn"), {});
    refreshBtn = addButton("refreshBtn", w("refreshBtn"), {}, GeneralBtn::quiet);
    for (const Ref<GeneralBtn>& button : {createBtn, quickBtn, refreshBtn})
        button->visible(false); // until a list is asked for
    shown_ = add(tableList);
}

void PkHallBack::beClose()
{
    EngineInter::closeBigModule("PkHall");
}

int PkHallBack::ownRoom()
{
    return PKHallConst::getRoomType(Global::myTeamInfo->grade);
}

void PkHallBack::roomType(int room)
{
    roomType_ = room;
    gradeBtn->visible(room < PKHallConst::friendRoom);
    if (room == PKHallConst::teamRoom && shown_ == tableList)
        show(combinationTableList);
    showButtons();
}

void PkHallBack::showTables(const List<Ref<PKTableData>>& tables)
{
    tableList->show(roomType_, tables);
    show(tableList);
}

// The server may show a team room whatever the hall shows; the buttons then have to mean the team rooms.
void PkHallBack::showTeamRooms(const List<Ref<PKCombinationTable>>& rooms)
{
    roomType_ = PKHallConst::teamRoom;
    combinationTableList->flushAllRow(rooms);
    show(combinationTableList);
}

void PkHallBack::showTeamRoom(const PKCombinationTable& room)
{
    roomType_ = PKHallConst::teamRoom;
    if (!inTeamRoom())
        show(make<CombinationRoom>());
    shown_.as<CombinationRoom>()->showUserList(room);
}

void PkHallBack::show(const Ref<View>& pane)
{
    if (pane != shown_) {
        if (shown_)
            shown_->leave();
        shown_ = add(pane);
    }
    bg->title(w(pane == tableList ? "real_title" : "groupTitle"));
    showButtons();
}

void PkHallBack::showButtons()
{
    const bool list = !inTeamRoom(), guest = roomType_ < PKHallConst::friendRoom && roomType_ != ownRoom();
    createBtn->visible(list && !guest);
    quickBtn->visible(list && !guest);
    refreshBtn->visible(list);
    freeTab();
}

// The first tab stands for all rooms of the levels. While something else is on show, the lit tab leads back to its room.
void PkHallBack::freeTab()
{
    const int tab = roomType_ < PKHallConst::friendRoom ? 0 : roomType_ == PKHallConst::friendRoom ? 1 : -1;
    if (tabs && tabs->index() != tab)
        tabs->curIndex = -1;
}

}
