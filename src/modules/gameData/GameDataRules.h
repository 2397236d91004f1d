#pragma once

#include "common/kit/windows/BoxScorePane.h"
#include "records/catalogue.h"
#include "records/history.h"
#include "records/realGames.h"

namespace gameData {

// Fills in the periods and the total from a list of so many entries: the quarters, each overtime, and last the total. What
// the list lacks stays empty.
void readScores(BoxScorePane::Side& side, const Ref<KXLTeamScoreData>& record, int entries);

struct Figures {
    Ref<PlayerData> player;
    Ref<PKInfoScoreData> totals;
};
// One X player first, the others by price; without those whom the catalogue lacks.
std::vector<Figures> inOrder(const List<Ref<PKInfoScoreData>>& lines);
std::string average(double sum, int count); // with one decimal; 0.0 of none

}
