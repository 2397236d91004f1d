#include "modules/court/Lineup.h"

#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "platform/Text.h"

namespace court {

std::vector<int> Lineup::suiting(int playerId)
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId);
    std::vector<int> lit;
    for (int slot = 1; player && slot <= slots; ++slot) {
        if (player->position.find(CommonUIGet::getPos(slot)) == std::string::npos)
            continue;
        if (lit.size() == 2)
            lit.pop_back();
        lit.push_back(slot);
    }
    return lit;
}

// A star may give way to his own X edition, but the two never stand on the court together.
Lineup::Drop Lineup::hitTest(const Spot& from, const Spot& to)
{
    if (to.playerId == from.playerId || (!to.onCourt() && (!to.taken() || !from.onCourt())))
        return Drop::noTarget;
    if (Player::isSamePlayer(from.playerId, to.playerId))
        return Drop::accepted;
    const int comesOn = from.onCourt() ? to.playerId : from.playerId;
    for (const Ref<TeamPlayerData>& entry : Player::myPlayers)
        if (entry->position > 0 && Player::isSamePlayer(comesOn, entry->playerId))
            return Drop::samePlayer;
    return Drop::accepted;
}

int Lineup::getChangeNum(int from, int to, int playerId)
{
    const Player::Rating rating = Player::equPlayer(playerId);
    const double strength = std::trunc(rating.attack) + std::trunc(rating.defence);
    return static_cast<int>(std::lround(strength * (Player::getPos(to, playerId) - Player::getPos(from, playerId)) / 100));
}

int Lineup::gain(const Spot& seat, const Spot& slot)
{
    const int comes = getChangeNum(Spot::bench, slot.posId, seat.playerId);
    return slot.taken() ? comes + getChangeNum(slot.posId, Spot::bench, slot.playerId) : comes;
}

std::string Lineup::text(const Starters& starters)
{
    constexpr std::size_t tooShort = 10;
    std::vector<std::string> pairs;
    for (const auto& [slot, playerId] : starters)
        pairs.push_back(std::to_string(slot) + ":" + std::to_string(playerId));
    const std::string joined = text::join(pairs, ",");
    return joined.size() > tooShort ? joined : "";
}

}
