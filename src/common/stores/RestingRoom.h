#pragma once

#include "common/base/Request.h"
#include "records/roster.h"

// What the stores keep of the resting room follows the server's answers, whichever screen has asked and whether or not it is
// still open. The court hears "roomPlayersChanged".
struct RestingRoom {
    static void askForPlayers();
    static int nextRequest(); // for a screen that asks itself
    static void take(const TeamPlayerList& room, int request); // unless a later request was answered before
    static Answer rented(); // of HireRoom
    static Answer swapped(); // of SwapRoomPlayer
};
