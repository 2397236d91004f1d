#pragma once

// Leads to the roster screen, whether it is open already or not.
struct ToRoster {
    static void player(double clubId, int playerId); // the details of a player of any club
};
