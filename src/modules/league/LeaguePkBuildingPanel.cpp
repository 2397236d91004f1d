#include "modules/league/LeaguePkBuildingPanel.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/league/LeaguePkTeamRow.h"
#include "records/club.h"

namespace league {

LeaguePkBuildingPanel::LeaguePkBuildingPanel(const WarMediator& mediator)
    : WarList("League_LeaguePkRoomListMC", "LeaguePkBuildingPanel")
    , mediator_(mediator)
{
    showdelay = 0; // each row counts its time from its coming
    write("durability", w("durability"));
    addButton(
        "updateBtn", w("updateBtnTxt"), [this] { mediator_.askRooms(servicId); }, GeneralBtn::quiet);
    addButton("createPkBtn", w("createPk"), [this] { mediator_.openRoom(servicId); });
    addButton("quickPkBtn", w("fastPk"), [this] { quickPkbtnClick(); });
}

void LeaguePkBuildingPanel::setType(int building, int side, const LeagueKickData& war)
{
    servicId = building;
    roomType = side;
    bg->title(w("building" + std::to_string(building)));
    const std::string own = *Global::myTeamInfo->leagerName, other = *war.leagueName;
    write("attacker", side == WarConst::attack ? own : other);
    write("defender", side == WarConst::attack ? other : own);
    showBuilding(war);
    part("createPkBtn")->visible(side == WarConst::attack);
    part("quickPkBtn")->visible(side == WarConst::defence);
    write("hint", w(side == WarConst::attack ? "attackHint" : "defendHint"));
}

void LeaguePkBuildingPanel::showBuilding(const LeagueKickData& war)
{
    const Ref<LeagerServiceData> building
        = war.serviceList.find([this](const auto& one) { return one->serviceType == servicId; });
    const double left = building ? std::clamp(double(building->blood) / std::max(1, int(building->initBlood)), 0.0, 1.0) : 1;
    part<Clip>("picture")->stopAt(servicId);
    part<Clip>("wounds")->stopAt(
        building ? WarConst::damageOf(building->blood, building->initBlood, *building->fallGrade > 0) : WarConst::whole);
    part("bar")->visible(left > 0);
    part("bar")->scaleX(std::max(left, 0.02));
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
