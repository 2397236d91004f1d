#pragma once

#include "common/base/Request.h"

// What the stores keep of the resting room follows the server's answers, whichever screen has asked and whether or not it is
// still open. The court hears "roomPlayersChanged".
struct RestingRoom {
    static void askForPlayers();
    static Answer rented(); // of HireRoom
    static Answer swapped(); // of SwapRoomPlayer
};
