#include "modules/main/EquSuggestion.h"

#include "common/Global.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "platform/Text.h"

namespace hub {

namespace {

using Candidates = List<Ref<PlayerData>>;
constexpr int boundQuality = 5;

Candidates rosterPlayers()
{
    Candidates players;
    for (const Ref<TeamPlayerData>& entry : Player::myPlayers)
        if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(entry->playerId))
            players.push(player);
    return players;
}

void dearestFirst(const Candidates& players)
{
    players.sort([](const Ref<PlayerData>& a, const Ref<PlayerData>& b) { return a->price > b->price; });
}

// "B" asks for B- or better. N and D are on no step of that ladder.
bool goodEnough(const std::string& grade, const std::string& lowest)
{
    constexpr std::string_view ladder = "CBAS";
    if (lowest.empty())
        return true;
    const std::size_t step = ladder.find(grade.substr(0, 1));
    return (lowest == "C" || lowest == "B" || lowest == "A") && !grade.empty() && step != ladder.npos
        && step >= ladder.find(lowest);
}

Candidates boundTo(const EquConfig& article)
{
    Candidates candidates;
    const std::vector<std::string> ids = text::split(article.playerId, ",");
    for (const Ref<PlayerData>& player : rosterPlayers())
        if (std::ranges::any_of(ids, [&](const std::string& id) { return text::toNumber(id) == player->playerid; }))
            candidates.push(player);
    dearestFirst(candidates);
    return candidates;
}

Candidates byGrade(const EquConfig& article)
{
    Player::myPlayers.sort([](const Ref<TeamPlayerData>& a, const Ref<TeamPlayerData>& b) { return a->buyPrice < b->buyPrice; });
    Candidates candidates, xPlayers;
    for (const Ref<PlayerData>& player : rosterPlayers())
        if (player->grade.find_first_of("Xx") != std::string::npos)
            xPlayers.push(player);
        else if (goodEnough(player->grade, article.playerGrade))
            candidates.push(player);
    dearestFirst(candidates);
    for (const Ref<PlayerData>& player : xPlayers)
        candidates.insert(0, player);
    return candidates;
}

}

Ref<PlayerData> EquSuggestion::wearerOf(int equiId)
{
    const Ref<EquConfig> article = Equ::list[equiId];
    if (!article || article->grade > Global::myTeamInfo->grade)
        return nullptr;
    const Candidates candidates = article->quality == boundQuality ? boundTo(*article) : byGrade(*article);
    return candidates.find([&](const Ref<PlayerData>& player) { return Equ::getMyEqu(article->type, player->playerid).empty(); });
}

}
