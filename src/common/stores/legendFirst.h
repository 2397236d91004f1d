#pragma once

#include "common/stores/Player.h"

#include <algorithm>

// In every list of a club's players the first one of grade X leads; the others keep their order.
template <class Rows, class IdOf>
void legendFirst(Rows& rows, IdOf playerIdOf)
{
    const auto legend = std::ranges::find_if(rows, [&](const auto& row) {
        const Ref<PlayerData> player = Player::getSingleKXLPlayer(int(playerIdOf(row)));
        return player && player->grade.find_first_of("Xx") != std::string::npos;
    });
    if (legend != rows.end())
        std::rotate(rows.begin(), legend, legend + 1);
}
