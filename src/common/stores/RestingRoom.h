#pragma once

#include "common/base/Mediator.h"
#include "records/roster.h"

// What the stores keep of the resting room follows the server's answers, whichever screen has asked and whether or not it is
// still open. The court hears "roomPlayersChanged".
struct RestingRoom {
    static void askForPlayers();
    static int nextRequest(); // for a screen that asks itself; until it is answered nobody moves
    static void take(const TeamPlayerList& room, int request); // unless the room has changed since it was asked for
    static Answer rented(); // of HireRoom

    // One goes to rest, one comes out, or both; 0: nobody. Who only goes in gets the sofa, if it is free.
    static void exchange(const Mediator& asker, int goesIn, int comesOut, int sofa = 0);
    static bool awaits(int playerId); // he is on his way there
};
