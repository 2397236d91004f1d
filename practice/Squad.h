#pragma once

#include "practice/Club.h"

// What several subjects ask about a club's players.
namespace practice::squad {

inline constexpr int timeLimited = 6; // a player's fromType

List<Value> room(const Club& club); // who rests there, as TeamPlayerData
bool has(const Club& club, int playerId); // in the squad or in the room
bool locked(const Club& club, int playerId);
bool canSpare(const Club& club, const Value& player); // five regular players would be left
// He leaves the squad; if he is a starter, one from the bench takes his place. Gives his record.
Value letGo(const Club& club, int playerId, const std::string& why);
void fillCourt(const Club& club); // each free place on court gets one from the bench
// The refusal of a match in which something is at stake: the club plays already, or by salaries, stamina or numbers.
std::optional<Reply> unfitFor(const Club& club, int leastStamina = 50);

// Players who raise the whole team by these shares while three of them are on court.
struct Combination {
    int group;
    std::vector<int> members;
    double attack, defence;
};
const std::vector<Combination>& fixedCombinations();
// Those that count for the club, with what it has trained. Its own three, when switched on, take the place of all others.
std::vector<Combination> combinationsOf(const Club& club);

Reply noSuchPlayer();
Reply isLocked();
Reply tooFew();
Reply inMatch();

}
