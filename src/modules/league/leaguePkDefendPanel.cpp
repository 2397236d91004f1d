#include "modules/league/leaguePkDefendPanel.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"

namespace league {

leaguePkDefendPanel::leaguePkDefendPanel(WarMediator& mediator)
    : WarSide("League_LeaguePkDefend", mediator)
{
    name = "leaguePkDefendPanel";
    addButton(
        "recordBtn", w("leaguePkrecord2"), [this] { mediator_.askRecords(WarConst::defence); }, GeneralBtn::quiet);
    addButton(
        "repairBtn", w("repairBuildingBlood"), [this] { repair(); }, GeneralBtn::quiet)
        ->visible(false);
}

void leaguePkDefendPanel::initData(const Ref<LeagueKickData>& war)
{
    WarSide::initData(war);
    data = war;
    write("LeagueTabTxt", w("attackers", war->leagueName->empty() ? w("undecided") : *war->leagueName));
    part("repairBtn")->visible(false);
}

void leaguePkDefendPanel::tapped(int building)
{
    if (building != 0)
        sId = building;
    part("repairBtn")->visible(true);
}

void leaguePkDefendPanel::repair()
{
    if (!data)
        return;
    if (sId == 0)
        return CommonUIGet::alertBox(w("chooseBuilding"));
    const Ref<LeagerServiceData> building = data->serviceList.find([this](const auto& one) { return one->serviceType == sId; });
    const bool fallen = std::ranges::any_of(data->serviceList, [](const auto& one) { return *one->fallGrade > 0; });
    const int price = WarConst::repairPrice(building ? *building->blood : 0, fallen);
    if (price == 0)
        return CommonUIGet::alertBox(w("nothingToRepair"));
    CommonUIGet::confirmBox(
        w("repairBuilding", price, w("building" + std::to_string(sId))), this, [this, type = sId] { mediator_.repair(type); });
}

}
