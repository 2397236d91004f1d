#include "modules/court/RoomRules.h"

#include "common/Global.h"
#include "common/stores/Player.h"
#include "common/util/DateFormatUtil.h"
#include "platform/Loop.h"

#include <cstdio>
#include <ctime>

namespace court {

namespace {

// "2024-3-1 12:00", with or without seconds, which do not count.
std::optional<double> momentOf(const std::string& date)
{
    std::tm at {};
    if (std::sscanf(date.c_str(), "%4d-%2d-%2d %2d:%2d", &at.tm_year, &at.tm_mon, &at.tm_mday, &at.tm_hour, &at.tm_min) != 5)
        return {};
    at.tm_year -= 1900;
    at.tm_mon -= 1;
    return 1000.0 * static_cast<double>(timegm(&at));
}

}

// Until the server has told its date the device's serves.
double RoomRules::getLeftTime()
{
    const auto end = momentOf(Global::wareHouseTime);
    const auto now
        = momentOf(Global::gameDate.empty() ? DateFormatUtil("yyyy-MM-dd HH:mm").format(Clock::date()) : Global::gameDate);
    return end && now ? *end - *now : -1;
}

bool RoomRules::hasTheSamePlayer(const Spot& place, int roomPlayerId)
{
    if (Player::isSamePlayer(roomPlayerId, place.playerId))
        return false;
    const bool toCourt = place.onCourt() && place.taken();
    const auto meetsInSquad = [&](const Ref<TeamPlayerData>& other) {
        return (other->position > 0) == toCourt && Player::isSamePlayer(roomPlayerId, other->playerId);
    };
    const auto meetsInRoom
        = [&](const Ref<TeamPlayerData>& other) { return Player::isSamePlayer(place.playerId, other->playerId); };
    return std::ranges::any_of(Player::myPlayers, meetsInSquad) || std::ranges::any_of(Player::roomPlayers, meetsInRoom);
}

}
