#include "modules/scouts/Offer.h"

#include "common/Global.h"
#include "common/kit/Signing.h"

namespace scouts {

Offer::Offer(const Ref<MarketData>& data)
    : data(data)
{
    for (const Ref<PlayerData>& player : Signing::players(data->players))
        if (std::to_string(player->playerid) == data->mystic)
            mysteryPlayer = player;
        else
            freePlayers.push_back(player);
}

bool Offer::isSigned(int playerId) const
{
    return std::ranges::count(Signing::ids(data->sign), playerId) > 0;
}

bool Offer::hasPlaceholder() const
{
    return freePlayers.size() != 6 && !(freePlayers.size() == 5 && mysteryPlayer);
}

std::string waitText(double milliseconds)
{
    const int all = int(milliseconds / 1000), minutes = all / 60, seconds = all % 60;
    return (minutes > 0 || all == 0 ? std::to_string(minutes) + Global::word("Minute") : "")
        + (seconds > 0 || all == 0 ? std::to_string(seconds) + Global::word("Second") : "");
}

}
