#include "modules/league/LeaguePkBuildingPanel.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "modules/league/LeaguePkTeamRow.h"

namespace league {

LeaguePkBuildingPanel::LeaguePkBuildingPanel(const WarMediator& mediator)
    : WarList("League_LeaguePkRoomListMC", "LeaguePkBuildingPanel", "")
    , mediator_(mediator)
{
    showdelay = 0; // each row counts its time from its coming
    addButton(
        "updateBtn", w("updateBtnTxt"), [this] { mediator_.askRooms(servicId); }, GeneralBtn::quiet);
    addButton("createPkBtn", w("createPk"), [this] { mediator_.openRoom(servicId); });
    addButton("quickPkBtn", w("fastPk"), [this] { quickPkbtnClick(); });
}

void LeaguePkBuildingPanel::setType(int building, int side, WarConst::Damage damage)
{
    servicId = building;
    roomType = side;
    bg->title(w("building" + std::to_string(building)));
    part<Clip>("picture")->stopAt(building);
    part<Clip>("wounds")->stopAt(damage);
    part("createPkBtn")->visible(side == WarConst::attack);
    part("quickPkBtn")->visible(side == WarConst::defence);
    write("hint", w(side == WarConst::attack ? "attackHint" : "defendHint"));
}

void LeaguePkBuildingPanel::updateComPoint(const List<Ref<LeagueKickPKData>>& rooms)
{
    clearAllForCleanUp();
    quickPkIdData = nullptr;
    for (const Ref<LeagueKickPKData>& room : rooms) {
        rowArr.push(make<LeaguePkTeamRow>(room, mediator_, roomType, servicId));
        if (room->peerTeamName->empty())
            quickPkIdData = room;
    }
    flush();
    sayEmpty("scrollTxt", rowArr.empty(), w("noWarRooms"));
}

void LeaguePkBuildingPanel::quickPkbtnClick() const
{
    if (quickPkIdData)
        mediator_.defend(*quickPkIdData, servicId);
    else
        CommonUIGet::alertBox(w("noPk"));
}

}
