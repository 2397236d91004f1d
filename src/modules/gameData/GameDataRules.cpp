#include "modules/gameData/GameDataRules.h"

#include "common/stores/Player.h"
#include "common/stores/legendFirst.h"
#include "platform/Text.h"

namespace gameData {

void readScores(BoxScorePane::Side& side, const Ref<KXLTeamScoreData>& record, int entries)
{
    constexpr int overtime = 4;
    for (int i = 0; record && i < std::min(entries, record->scores.count()); ++i) {
        std::optional<int>& cell = i == entries - 1 ? side.total : side.periods[std::min(i, overtime)];
        cell = text::toInt(double(cell.value_or(0)) + record->scores[i]);
    }
}

std::vector<Figures> inOrder(const List<Ref<PKInfoScoreData>>& lines)
{
    std::vector<Figures> known;
    for (const Ref<PKInfoScoreData>& line : lines)
        if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(line->playerId))
            known.push_back({player, line});
    std::ranges::stable_sort(known, std::greater(), [](const Figures& one) { return one.player->price; });
    legendFirst(known, [](const Figures& one) { return one.player->playerid; });
    return known;
}

std::string average(double sum, int count)
{
    return text::fixed(count == 0 ? 0 : sum / count, 1);
}

}
