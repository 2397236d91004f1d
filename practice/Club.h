#pragma once

#include "platform/Value.h"

#include <string>

namespace practice {

// What the server keeps of one manager's club: a handle to plain tables, which last. The records of the first load stand in
// it under their names; a feature keeps what is its own beside them.
class Club {
public:
    Club() = default; // none
    explicit Club(Value all) : all(std::move(all)) {}
    // A new club with the squad ("3:9000108,1:5017,…") that its manager was offered.
    static Club found(int teamId, const std::string& name, const std::string& squad, int secretary);

    Value all;
    explicit operator bool() const { return !all.none(); }

    Value team() const { return all["teamInfo"]["team"]; }                                     // TeamData
    List<Value> players() const { return all["teamInfo"]["players"].list(); }                  // TeamPlayerData
    List<Value> equipment() const { return all["teamInfo"]["equiList"].list(); }               // EquiData
    List<Value> rings() const { return all["teamInfo"]["playerRingList"]["ringList"].list(); } // PlayerRingData
    List<Value> items() const { return all["items"].list(); }                                  // MyPropsData
    List<Value> friends() const { return all["friends"].list(); }                              // FriendUserData

    int id() const { return team()["teamId"].integer(); }
    Value player(int id) const; // none when he is not on the roster
    int owns(int item) const;   // how many
    int freshId();              // for a new article of equipment, a ring and the like
    // Adds to a number of the club record; experience may raise the level.
    void add(const char* what, int change);
};

}
