#include "modules/collectPlayers/MyPlayerCard.h"

#include "common/stores/Player.h"

namespace collectPlayers {

int capOf(int playerId)
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId);
    return player ? *player->cap : 0;
}

std::vector<MyPlayerCard> MyPlayerCard::groupsOf(const Cards& cards)
{
    std::vector<MyPlayerCard> groups;
    std::map<int, std::size_t> places;
    for (const Ref<PlayerCardData>& card : cards) {
        const auto [place, isNew] = places.try_emplace(card->playerId, groups.size());
        if (isNew)
            groups.push_back({card->playerId, card->grade, capOf(card->playerId)});
        MyPlayerCard& group = groups[place->second];
        ++group.count;
        group.isCan |= *card->grade > *card->currCollectGrade;
    }
    std::ranges::stable_sort(
        groups, std::greater(), [](const MyPlayerCard& group) { return std::pair(group.isCan, group.playerCap); });
    return groups;
}

}
