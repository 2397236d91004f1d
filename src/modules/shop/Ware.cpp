#include "modules/shop/Ware.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Words.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"

namespace shop {

namespace {

constexpr Category categories[] = {
    {5, "hotTool", Money::coupons, false, Service::BUY, 1},
    {1, "funcTool", Money::coupons, false, Service::BUY, 1},
    {2, "wasteTool", Money::coupons, false, Service::BUY, 1},
    {3, "recoverTool", Money::coupons, false, Service::BUY, 1},
    {4, "JFTool", Money::funds, false, Service::BUY, 2},
    {6, "JFEQU", Money::funds, true, Service::BUYEQU, 1},
    {7, "FENEQU", Money::points, true, Service::BUYEQU, 2},
    {8, "JFProp", Money::points, false, Service::BUY, 3},
    {9, "MEDALEQU", Money::medals, true, Service::CONVERTEQU, 0},
};

bool onSale(const PropsData& item)
{
    if (item.id == ConstantNames::Prop_Heart && !Player::hasActivity(ConstantNames::Act_LotteryDraw))
        return false;
    if (item.id == ConstantNames::Prop_HalloweenGrimace && !Player::hasActivity(ConstantNames::ACT_HALLOWEEN))
        return false;
    return item.fk != 0 || item.fp != 0;
}

std::string badgeOf(const PropsData& item, const Category& category)
{
    if (category.number < 1 || category.number > Category::hot)
        return "";
    if (item.isHot && category.number != Category::hot)
        return "Hot_SHOP";
    return item.isLimit ? "NumLess_SHOP" : item.isTop ? "PriceLess_SHOP" : "";
}

Ware itemWare(const PropsData& item, const Category& category)
{
    const Value ownInfo = Words("Shop").raw("packs")[std::to_string(item.id)][Global::lang];
    const int price = category.money == Money::funds ? item.fp : category.money == Money::points ? item.jf : item.fk;
    return {category, item.id, item.name, ownInfo.none() ? item.info : ownInfo.text(), price, badgeOf(item, category)};
}

Ware equipmentWare(const EquConfig& kind, const Category& category)
{
    const int price = category.money == Money::funds ? kind.moneyFP : category.money == Money::points ? kind.moneyJF : kind.xz;
    return {category, kind.id, kind.name, kind.info, price, ""};
}

}

int balance(Money money)
{
    const TeamData& club = *Global::myTeamInfo;
    if (money != Money::medals)
        return money == Money::coupons ? club.moneyFK : money == Money::funds ? club.moneyFP : club.moneyJF;
    const Ref<MyPropsData> medals = Prop::getMyProp(ConstantNames::Prop_Medal);
    return medals ? medals->num : 0;
}

std::string wordOf(Money money)
{
    constexpr const char* keys[] = {"FK", "Million", "Minute", "Medal"};
    return Global::word(keys[int(money)]);
}

std::span<const Category> Category::all()
{
    return categories;
}

Category Category::of(int number)
{
    for (const Category& one : categories)
        if (one.number == number)
            return one;
    return {number, "otherTool", Money::coupons, false, Service::BUY, 1};
}

std::vector<Ware> Ware::of(const Category& category, int first)
{
    std::vector<Ware> wares;
    if (category.equipment) {
        for (const Ref<EquiData>& kind : Equ::getSellEqu(category.number))
            wares.push_back(equipmentWare(*Equ::list[kind->equiId], category));
        return wares;
    }
    for (const Ref<PropsData>& item : Prop::getPropList(category.number))
        if (onSale(*item))
            wares.insert(item->id == first ? wares.begin() : wares.end(), itemWare(*item, category));
    return wares;
}

}
