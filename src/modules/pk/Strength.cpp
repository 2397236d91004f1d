#include "modules/pk/Strength.h"

#include "common/ConstantNames.h"
#include "platform/Text.h"

#include <cmath>

namespace pk {

Strength::Strength(const Team& team, int matchKind)
    : rankFightRate(matchKind == ConstantNames::RankFight_Pk ? getRFightBuff(team.info->areanaBuff) : 0)
    , team_(team)
    , fans_(matchKind == ConstantNames::StarFans_Pk ? *team.info->starFansBuff : 0)
{
    rateLineup();
}

int Strength::getAttDefByPower(int stamina)
{
    const double factor = stamina >= 60 ? (100.0 + stamina) / 2 : 4.0 * stamina / 3;
    return std::max(20, text::toInt(std::floor(factor + 0.5)));
}

int Strength::getRFightBuff(int tier)
{
    constexpr int rates[] = {3, 6, 10, 15};
    return tier >= 0 && tier < 8 ? rates[tier % 4] : 0;
}

void Strength::rateLineup()
{
    const List<Ref<TeamPlayerData>> five;
    bonus_ = {*team_.info->colTeamCap / 2.0, *team_.info->colTeamCap / 2.0};
    for (const CourtSlot& slot : team_.field) {
        const Ref<PlayerData> known = slot.pobj ? Player::getSingleKXLPlayer(slot.pobj->playerId) : nullptr;
        if (!known)
            continue;
        const int id = slot.pobj->playerId;
        abilities_[id] = Player::equPlayer(id, team_.equipmentOf(id), team_.talents);
        five.push(make<TeamPlayerData>());
        five.last()->playerId = id;
        five.last()->position = slot.pos;
        const double cards = *slot.pobj->colPlayerCap;
        bonus_.attack += text::toInt(known->attrCap * cards);
        bonus_.defence += text::toInt(known->guaCap * cards);
    }
    const Player::TeamRating together = Player::getAllCount(five, team_.talents, team_.equipment, team_.groups);
    bonus_.attack += together.bonusAttack;
    bonus_.defence += together.bonusDefence;
    coach = Player::getCoachAttDef(team_.info->coachs);
}

// The sums are cut to whole numbers after every addition, as the server's are. Whom the catalogue lacks counts nothing.
Player::Rating Strength::total(const List<Ref<PlayerRingData>>& rings)
{
    int attack = 0, defence = 0;
    std::vector<Player::Stamina> stamina;
    for (const CourtSlot& slot : team_.field) {
        if (!slot.pobj)
            continue;
        const int id = slot.pobj->playerId;
        if (!abilities_.contains(id) && Player::getSingleKXLPlayer(id))
            rateLineup();
        const double fit = Player::getPos(slot.pos, id), fresh = getAttDefByPower(slot.pobj->power);
        const auto term = [&](double own, double coached) {
            return own * (fit / 100) * (fresh / 100) * (fans_ / 100.0 + 1) * (coached / 100);
        };
        attack = text::toInt(attack + term(abilities_[id].attack, coach.attack));
        defence = text::toInt(defence + term(abilities_[id].defence, coach.defence));
        stamina.push_back({id, fresh});
    }
    const auto raised = [&](double sum) { return text::toInt(sum + sum * rankFightRate / 100); };
    const Player::Rating aura = Player::getRingAttDef(rings, stamina);
    return {raised(attack) + bonus_.attack + aura.attack, raised(defence) + bonus_.defence + aura.defence};
}

}
