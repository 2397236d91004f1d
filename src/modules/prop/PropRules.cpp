#include "modules/prop/PropRules.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/util/StateUtil.h"
#include "platform/Text.h"

namespace prop {

namespace {

constexpr int leagueBadge = 213, firstSportsDrink = ConstantNames::Prop_SmallSportsWater;

// These hold in a match and outside.
constexpr std::pair<int, Use> ownUses[] = {
    {ConstantNames::Prop_XPlayerChange, Use::xPlayer},
    {ConstantNames::Prop_Trumpet, Use::loudspeaker},
    {ConstantNames::Prop_ChangeTeamName, Use::rename},
    {ConstantNames::Prop_LaborBook, Use::contractTalk},
    {ConstantNames::Prop_ActivateBench, Use::benchSeat},
    {ConstantNames::Prop_ResetTalent, Use::favouriteTeam},
    {ConstantNames::Prop_TaskFinishCard, Use::missions},
    {ConstantNames::Prop_HalloweenGrimace, Use::grimace},
    {ConstantNames::Prop_PACTCARD, Use::coach},
};

bool among(int id, std::initializer_list<int> ids)
{
    return std::ranges::find(ids, id) != ids.end();
}

bool between(int id, int first, int last)
{
    return id >= first && id <= last;
}

List<Ref<PData>> inOrder(const List<Ref<PData>>& things)
{
    things.sort(
        [](const Ref<PData>& a, const Ref<PData>& b) { return std::pair(-a->order, a->id) < std::pair(-b->order, b->id); });
    return things;
}

Ref<PData> thing(int type, int id, int num, const std::string& name, const std::string& info)
{
    const Ref<PData> made = make<PData>();
    made->type = type;
    made->id = id;
    made->num = num;
    made->name = name;
    made->info = info;
    return made;
}

}

bool PropRules::checkUse(int id)
{
    return !among(id, {101, 102, 104, 106, 107, 108, 116, 148, 159, 160, 169, 171, 172, 174, 175, 241, 309});
}

bool PropRules::checkSell(int id)
{
    return !between(id, 139, 145) && !between(id, 149, 158) && !between(id, 163, 168) && !among(id, {170, 173});
}

bool PropRules::isFreezeProp(int id)
{
    return between(id, 111, 114) || between(id, 128, 133);
}

bool PropRules::checkUsePK(int id)
{
    return Global::isPkNow ? !between(id, 125, 127) && !between(id, 134, 136) : !between(id, 111, 114);
}

bool PropRules::isService(int id)
{
    return among(id, {115, 119, 120, 138});
}

Use PropRules::useOf(int id)
{
    if (between(id, 301, 307))
        return Global::myTeamInfo->grade < RookieConst::equMd ? Use::levelTooLow : Use::workshop;
    if (id == ConstantNames::Prop_ClosedNeedle)
        return Player::hasIllPlayer() ? Use::needle : Use::nobodyInjured;
    for (const auto& [one, use] : ownUses)
        if (one == id)
            return use;
    if (!checkUsePK(id))
        return Global::isPkNow ? Use::notInMatch : Use::onlyInMatch;
    if (isFreezeProp(id) && Global::isPkNow && StateUtil::propTimer->running() && !StateUtil::stopPkTimer->running())
        return Use::coolingDown;
    if (between(id, 131, 136))
        return Use::onPlayer;
    return id == leagueBadge ? Use::leagueReward : Use::request;
}

List<Ref<PData>> PropRules::bagItems()
{
    const List<Ref<PData>> things;
    for (const Ref<MyPropsData>& stack : Prop::myPropList)
        if (const Ref<PropsData> row = Prop::getProp(stack->id); row && between(row->type, 1, 3)) {
            things.push(thing(item, stack->id, stack->num, row->name, row->info));
            things.last()->order = isFreezeProp(stack->id) == Global::isPkNow;
        }
    return inOrder(things);
}

List<Ref<PData>> PropRules::bagEquipment()
{
    const List<Ref<PData>> things;
    for (const Ref<EquiData>& article : Equ::getMyEqu(Equ::allTypes, Equ::bag))
        if (const Ref<EquConfig> kind = Equ::list[article->equiId]) {
            things.push(thing(equipment, article->id, 0, kind->name, std::to_string(kind->id)));
            things.last()->order = kind->id;
        }
    return inOrder(things);
}

List<Ref<PData>> PropRules::barItems(const std::string& list)
{
    const List<Ref<PData>> things = list == "getMyWater" ? Prop::getMyWater() : Prop::getPKMyProp();
    for (const Ref<PData>& one : things) {
        const bool freezes = isFreezeProp(one->id);
        one->order = !Global::isPkNow ? !freezes : !freezes ? 0 : one->id >= firstSportsDrink ? 2 : 1;
    }
    return inOrder(things);
}

// One player of grade X leads; the others follow by their price.
std::vector<int> PropRules::barPlayers()
{
    std::vector<Ref<PlayerData>> rows;
    for (const Ref<TeamPlayerData>& one : Player::myPlayers)
        if (const Ref<PlayerData> row = Player::getSingleKXLPlayer(one->playerId))
            rows.push_back(row);
    std::ranges::stable_sort(rows, [](const auto& a, const auto& b) { return a->grade > b->grade; });
    const bool led = !rows.empty() && rows.front()->grade.find('X') != std::string::npos;
    std::stable_sort(rows.begin() + led, rows.end(), [](const auto& a, const auto& b) { return a->price > b->price; });
    std::vector<int> ids;
    for (const Ref<PlayerData>& row : rows)
        ids.push_back(row->playerid);
    return ids;
}

std::vector<int> PropRules::playersFor(int id)
{
    std::vector<int> ids;
    for (const Ref<TeamPlayerData>& one : Player::myPlayers) {
        const Ref<PlayerData> row = Player::getSingleKXLPlayer(one->playerId);
        if (!row || (id == ConstantNames::Prop_ClosedNeedle && !row->isHurt))
            continue;
        if (id != ConstantNames::Prop_LaborBook || (text::upper(row->grade) != "X" && one->fromType != Player::timeLimited))
            ids.push_back(one->playerId);
    }
    return ids;
}

}
