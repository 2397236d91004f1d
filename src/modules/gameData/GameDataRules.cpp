#include "modules/gameData/GameDataRules.h"

#include "common/stores/Player.h"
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
    const auto legend
        = std::ranges::find_if(known, [](const Figures& one) { return text::find(text::upper(one.player->grade), "X") >= 0; });
    if (legend != known.end())
        std::rotate(known.begin(), legend, legend + 1);
    return known;
}

std::string average(double sum, int count)
{
    return text::fixed(count == 0 ? 0 : sum / count, 1);
}

}
