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
std::optional<Reply> unfitFor(const Club& club, int leastStamina); // the refusal of a match, by salaries, stamina or numbers

Reply noSuchPlayer();
Reply isLocked();
Reply tooFew();
Reply inMatch();

}
