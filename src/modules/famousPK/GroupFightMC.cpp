#include "modules/famousPK/GroupFightMC.h"

#include "common/ConstantNames.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "modules/famousPK/FamousPKConst.h"
#include "modules/famousPK/FamousRules.h"
#include "platform/Text.h"

namespace famousPK {

GroupFightMC::GroupFightMC(Task create, std::function<void(int room)> enter)
    : ListMC("GroupFightMC", "FamousPK")
    , enter_(std::move(enter))
{
    name = "groupFightMC";
    cur = 6;
    scrollDown();
    for (const char* const title : {"noTitle", "leaderTitle", "countTitle", "gradeTitle", "note"})
        write(title, w(title));
    addRules("ruleBtn", w("gameRuleBtn"), w("groupGameRule"));
    startGameBtn = addButton("startGameBtn", w("createBtn"), std::move(create));
}

void GroupFightMC::show(const PKDynastyData& rooms)
{
    const double place = scrollPane->verticalScrollPosition();
    clearAll();
    if (rooms.myRoom && rooms.myRoom->roomId > 0)
        addRow(*summaryOf(*rooms.myRoom), true);
    if (rooms.roomList)
        for (const Ref<PKDynastyRoomData>& room : rooms.roomList->roomList)
            addRow(*room, false);
    const unsigned delay = std::exchange(showdelay, place > 0 ? 0 : showdelay); // his place has to be there at once
    flush();
    showdelay = delay;
    scrollPane->verticalScrollPosition(std::min<double>(place, scrollPane->maxVerticalScrollPosition));
    sayEmpty("scrollTxt", rowArr.empty(), w("noRooms"));
}

void GroupFightMC::addRow(const PKDynastyRoomData& room, bool own)
{
    const Ref<RowMC> row = make<RowMC>("FamousPK_TeamRow");
    row->name = own ? "ownRoom" : "room";
    row->part("face/own")->visible(own);
    row->write("face/roomNo", *room.roomId);
    row->writeHtml("face/teamLeaderTxt", ObjUtil::swapColor(text::escaped(*room.teamName), own ? "#ff0000" : "#ffffff"));
    row->write("face/personNunberTxt", *room.roomUserCount);
    row->write("face/gradeTxt", *room.grade);
    row->write("face/enter", w(own ? "enterRoom" : "joinRoom"));
    for (int seat = 0; seat < FamousPKConst::slots; ++seat)
        row->part("face/seat" + std::to_string(seat))->visible(seat < room.roomUserCount);
    ObjUtil::partButton(row, [this, roomID = *room.roomId] { enter_(roomID); });
    rowArr.push(row);
}

void GroupFightMC::showButton()
{
    startGameBtn->text(w(playsKind(ConstantNames::FamousGroup_Pk) ? "intoGameBtn" : "createBtn"));
}

}
