#include "modules/pk/Team.h"

#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "platform/Text.h"

namespace pk {

std::string Side::name() const
{
    return text::escaped(*info->teamName);
}

Ref<PKPlayerPosData> Side::player(int playerId) const
{
    return players.find([playerId](const Ref<PKPlayerPosData>& one) { return one->playerId == playerId; });
}

Team::Team(const Side& side)
    : Side(side)
{
    for (const Ref<PKPlayerPosData>& one : players) {
        const auto slot = std::ranges::find(field, *one->pos, &CourtSlot::pos);
        if (slot != field.end())
            slot->pobj = one;
        else if (*one->pos <= 0)
            bench.push(one);
    }
}

const CourtSlot* Team::slotOf(int playerId) const
{
    const auto slot
        = std::ranges::find_if(field, [&](const CourtSlot& one) { return one.pobj && one.pobj->playerId == playerId; });
    return slot == field.end() ? nullptr : &*slot;
}

List<Ref<EquiData>> Team::equipmentOf(int playerId) const
{
    return Equ::getMyEqu(Equ::allTypes, playerId, equipment);
}

void Team::exchange(const Ref<PKPlayerPosData>& a, const Ref<PKPlayerPosData>& b)
{
    std::swap(a->pos, b->pos);
    const auto replace = [&](Ref<PKPlayerPosData>& place) { place = place == a ? b : place == b ? a : place; };
    for (CourtSlot& slot : field)
        replace(slot.pobj);
    std::ranges::for_each(bench, replace);
}

bool Team::canPlay(const PKPlayerPosData& player)
{
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(player.playerId);
    const bool untreated = known && known->isHurt && player.toolTime.present() && player.toolTime->empty();
    return !untreated && (*player.pos > 0 || *player.pf <= foulsAllowed);
}

bool Team::hasSamePlayerInField(int leaving, int coming) const
{
    return std::ranges::any_of(field, [&](const CourtSlot& slot) {
        return slot.pobj && slot.pobj->playerId != leaving && Player::isSamePlayer(slot.pobj->playerId, coming);
    });
}

bool Team::suits(const PKPlayerPosData& picked, const PKPlayerPosData& other) const
{
    const auto plays = [](int playerId, const CourtSlot* slot) {
        const Ref<PlayerData> known = Player::getSingleKXLPlayer(playerId);
        return known && slot && text::upper(known->position).find(slot->pn) != std::string::npos;
    };
    if (picked.playerId == other.playerId)
        return false;
    const CourtSlot* const own = slotOf(picked.playerId);
    return own ? plays(other.playerId, own) : plays(picked.playerId, slotOf(other.playerId));
}

}
