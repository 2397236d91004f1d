#pragma once

#include "platform/Ref.h"

namespace court {

class Place;

// What the manager has in hand in change mode, until the next press says where it goes: a player of the squad whom he has picked
// up, or a slot of the resting room.
struct MoveInHand final : Counted {
    static constexpr int noSlot = -1;

    Place* from = nullptr; // where the player of the squad stood
    int slot = noSlot; // chosen in the room, for a move or a sale
    bool fromRoom = false; // a player was chosen there: the next place that is pressed is where he goes
};

}
