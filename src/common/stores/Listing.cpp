#include "common/stores/Listing.h"

#include "common/stores/FreeBuyConst.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

Listing::Fault Listing::check() const
{
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(player->playerId);
    const Ref<MyPropsData> tickets = Prop::getMyProp(FreeBuyConst::ticket);
    if (!(text::toNumber(price) >= FreeBuyConst::minPrice))
        return Fault::price;
    if (Player::getPlayerIsLock(player->playerId))
        return Fault::locked;
    if (known && known->grade == "X")
        return Fault::gradeX;
    if (player->fromType == Player::timeLimited)
        return Fault::timeLimited;
    return tickets && tickets->num >= days ? Fault::none : Fault::tickets;
}

Value Listing::request(int from) const
{
    return {{"playerId", player->playerId}, {"day", days}, {"payPrice", ObjUtil::trim(price)}, {"buyPrice", player->buyPrice},
        {"tp", from}};
}

Listings::Listings(std::string_view text)
{
    for (const std::string& entry : text::split(text, ",")) {
        const std::vector<std::string> parts = text::split(entry, ":");
        if (const int id = parts.empty() ? 0 : text::toInt(parts.back()); id > 0)
            from_[id] = parts.size() > 1 ? text::toInt(parts[parts.size() - 2]) : Listing::fromSquad;
    }
}
