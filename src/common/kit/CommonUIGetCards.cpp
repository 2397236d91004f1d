#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/kit/cards/PropTips.h"
#include "common/kit/cards/UserTips.h"

Ref<Clip> CommonUIGet::getPlayerTips(int playerId, int kind, int buttons, int salary, const Equipment& equipment,
    const std::string& lessTime, Hear more, Hear fire, Ref<Clip> card, const std::string& position, bool show, bool room,
    const List<Ref<PlayerRingData>>* rings)
{
    return PlayerTips::getInstance({playerId, kind, buttons, salary, equipment, lessTime, position, room, rings}, std::move(more),
        std::move(fire), card, show);
}

Ref<PropTips> CommonUIGet::getPropTips(int itemId, double extraHeight)
{
    return PropTips::getInstance(itemId, extraHeight);
}

Ref<EquTips> CommonUIGet::getEquTips(const Ref<EquiData>& equipment)
{
    return EquTips::getInstance(equipment);
}

Ref<UserTips> CommonUIGet::getUserTips(
    const Ref<ChatData>& club, const std::vector<int>& show, const std::vector<std::string>& names)
{
    return UserTips::getInstance(club, show, names);
}
