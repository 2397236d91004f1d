#pragma once

#include "modules/court/Lineup.h"

namespace court {

// Who may go into the resting room and come out of it.
struct RoomRules {
    // Of the rent, in milliseconds by the server's clock; below 0 when it has run out or there never was one.
    static double getLeftTime();
    // Whether the exchange of a place with a room player (0: with an empty slot) would bring a star and his X edition together.
    static bool hasTheSamePlayer(const Spot& place, int roomPlayerId);
};

}
