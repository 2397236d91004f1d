#pragma once

#include "records/cards.h"

namespace collectPlayers {

using Cards = List<Ref<PlayerCardData>>;

int capOf(int playerId); // 0 for one whom the catalogue lacks

// All cards of one player. Its stars are those of the first.
struct MyPlayerCard {
    int playerId, cardGrade, playerCap;
    int count = 0;
    bool isCan = false; // one of them has more stars than he has in the album

    // Those with something to collect first, then the ablest.
    static std::vector<MyPlayerCard> groupsOf(const Cards& cards);
};

}
