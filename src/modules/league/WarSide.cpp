#include "modules/league/WarSide.h"

#include "common/kit/cards/LeagueSheet.h"
#include "common/util/ObjUtil.h"

namespace league {

namespace {

std::string spotOf(int building)
{
    return "type" + std::to_string(building);
}

}

WarSide::WarSide(std::string_view symbol, WarMediator& mediator)
    : View(symbol, "League")
    , mediator_(mediator)
{
    for (int type = WarConst::firstBuilding; type <= WarConst::lastBuilding; ++type) {
        ObjUtil::setButton(part(spotOf(type)));
        write(spotOf(type) + "/name", w("building" + std::to_string(type)));
        write(spotOf(type) + "/attackTitle", w("attackCountTitle"));
    }
    on(events::click, [this](Event& click) {
        int building = 0;
        for (int type = WarConst::firstBuilding; type <= WarConst::lastBuilding; ++type)
            if (click.target->name == spotOf(type))
                building = type;
        choose(building);
    });
}

void WarSide::choose(int building)
{
    mark(building);
    tapped(building);
    chosen(building);
}

void WarSide::initData(const Ref<LeagueKickData>& war)
{
    mark(0);
    write("status", w(isOn(*war) ? "warIsOn" : "warIsOff"));
    for (int type = WarConst::firstBuilding; type <= WarConst::lastBuilding; ++type) {
        const Ref<LeagerServiceData> building
            = war->serviceList.find([type](const auto& one) { return one->serviceType == type; });
        part(spotOf(type))->alpha(building ? 1 : 0.45);
        if (building)
            showBuilding(*building);
        else
            showNone(type);
    }
}

void WarSide::showBuilding(const LeagerServiceData& building)
{
    const std::string spot = spotOf(building.serviceType) + "/";
    const int blood = building.blood, full = building.initBlood;
    put(spot + "stars", LeagueSheet::stars(int(std::clamp(double(building.serviceGrade) - *building.fallGrade, 0.0, 5.0))));
    write(spot + "blood", std::to_string(blood) + "/" + std::to_string(full));
    write(spot + "attackCount", *building.attackCount);
    part(spot + "bar")->visible(blood > 0 && full > 0);
    part(spot + "bar")->scaleX(std::clamp(double(blood) / std::max(1, full), 0.02, 1.0));
    part(spot + "fire")->visible(*building.fallGrade > 0);
}

void WarSide::showNone(int building)
{
    const std::string spot = spotOf(building) + "/";
    put(spot + "stars", nullptr);
    write(spot + "blood", "");
    write(spot + "attackCount", "");
    part(spot + "bar")->visible(false);
    part(spot + "fire")->visible(false);
}

void WarSide::mark(int building)
{
    for (int type = WarConst::firstBuilding; type <= WarConst::lastBuilding; ++type)
        part(spotOf(type) + "/choose_mc")->visible(type == building);
}

}
