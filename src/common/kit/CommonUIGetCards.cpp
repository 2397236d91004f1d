#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/kit/cards/PropTips.h"
#include "common/kit/cards/UserTips.h"

Ref<Clip> CommonUIGet::getPlayerTips(int playerId, const CardOptions& options)
{
    return PlayerTips::getInstance(playerId, options);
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
