#include "modules/myTeamPlayer/Roster.h"

#include "common/Global.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/legendFirst.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace myTeamPlayer {

const List<Ref<TeamPlayerData>>& Roster::teamPlayers() const
{
    return isMe() ? Player::myPlayers : oppTeam->players;
}

Ref<TeamPlayerData> Roster::getPlayerDataById(int playerId) const
{
    return teamPlayers().find([playerId](const Ref<TeamPlayerData>& entry) { return entry->playerId == playerId; });
}

Ref<PlayerData> Roster::catalogued(int playerId)
{
    if (const Ref<PlayerData> known = Player::getSingleKXLPlayer(playerId))
        return known;
    const Ref<PlayerData> blank = make<PlayerData>();
    blank->playerid = playerId;
    return blank;
}

List<Ref<TeamPlayerData>> Roster::inOrder() const
{
    const List<Ref<TeamPlayerData>> order = teamPlayers().copy();
    order.sort([](const auto& a, const auto& b) { return catalogued(a->playerId)->price > catalogued(b->playerId)->price; });
    legendFirst(order, [](const auto& entry) { return entry->playerId; });
    return order;
}

List<Ref<TeamPlayerData>> Roster::preferring(const std::string& position, const List<Ref<TeamPlayerData>>& players)
{
    const List<Ref<TeamPlayerData>> order = players.copy();
    std::stable_partition(order.begin(), order.end(), [&](const auto& entry) {
        return text::lower(catalogued(entry->playerId)->position).find(position) != std::string::npos;
    });
    return order;
}

Ref<EquiData> Roster::worn(int playerId, int type) const
{
    const List<Ref<EquiData>> found = Equ::getMyEqu(type, playerId, isMe() ? Equ::myEquList : oppTeam->equiList);
    return found.empty() ? nullptr : found.first();
}

Roster::Gains Roster::gains(int playerId) const
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId);
    if (!player)
        return {};
    const Player::Rating rated = isMe() ? Player::equPlayer(playerId)
                                        : Player::equPlayer(playerId, Equ::getMyEqu(Equ::allTypes, playerId, oppTeam->equiList),
                                            oppTeam->talentList, oppTeam->team ? int(oppTeam->team->talentTeamId) : 0);
    const auto gain = [](double rating, int base) {
        const int more = static_cast<int>(rating) - base;
        return more > 0 ? ObjUtil::swapColor(" +" + std::to_string(more), "#ff0000") : "";
    };
    return {gain(rated.attack, player->attrCap), gain(rated.defence, player->guaCap)};
}

const char* refusalToWear(int playerId, int equiId)
{
    const Ref<EquConfig> config = Equ::list[equiId];
    if (!config)
        return nullptr; // for the server to say
    if (!config->playerId.empty()
        && ("," + config->playerId + ",").find("," + std::to_string(playerId) + ",") == std::string::npos)
        return "cantuse";
    if (Global::myTeamInfo->grade < config->grade)
        return "notgrade";
    const bool tooWeak
        = Player::getPlayerGradeNum(Roster::catalogued(playerId)->grade) < Player::getPlayerGradeNum(config->playerGrade);
    return tooWeak ? "notPlayer" : nullptr;
}

}
