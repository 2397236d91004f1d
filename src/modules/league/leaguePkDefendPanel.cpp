#include "modules/league/leaguePkDefendPanel.h"

#include "common/Service.h"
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
        "repairBtn", w("repairBuildingBlood"), [this] { repair(sId); }, GeneralBtn::quiet)
        ->visible(false);
}

void leaguePkDefendPanel::initData(const Ref<LeagueKickData>& war)
{
    WarSide::initData(war);
    data = war;
    buildings_.came();
    write("LeagueTabTxt", w("attackers", war->leagueName->empty() ? w("undecided") : *war->leagueName));
    part("repairBtn")->visible(false);
}

void leaguePkDefendPanel::tapped(int building)
{
    if (building != 0)
        sId = building;
    part("repairBtn")->visible(true);
}

// The attacks go on, and no push tells of them. When the price has changed since he agreed to it, he is asked again.
void leaguePkDefendPanel::repair(int building, int agreedPrice)
{
    if (!data)
        return;
    if (building == 0)
        return CommonUIGet::alertBox(w("chooseBuilding"));
    const Callback again(this, [this, building, agreedPrice] {
        choose(building); // it stays chosen, whatever he says to the price
        repair(building, agreedPrice);
    });
    if (buildings_.renew(Service::LEAGUEPKMAIN, {{"stat", int(WarConst::defence)}}, again))
        return;
    const Ref<LeagerServiceData> damaged
        = data->serviceList.find([building](const auto& one) { return one->serviceType == building; });
    const bool fallen = std::ranges::any_of(data->serviceList, [](const auto& one) { return *one->fallGrade > 0; });
    const int price = WarConst::repairPrice(damaged ? *damaged->blood : 0, fallen);
    if (price == 0)
        return CommonUIGet::alertBox(w("nothingToRepair"));
    if (price == agreedPrice)
        return mediator_.repair(building);
    CommonUIGet::confirmBox(w("repairBuilding", price, w("building" + std::to_string(building))), this,
        [this, building, price] { repair(building, price); });
}

}
