#pragma once

#include "platform/Value.h"

#include <set>
#include <string>

// The made-up league that every club draws from, as practice/data/players.json has it.
namespace practice::league {

// The players, dearest first, those of grade X behind them; rows of the record PlayerData.
const List<Value>& players();
Value player(int id); // throws when there is none
bool injured(int id);
bool plays(const Value& player, int place); // 1 to 5, as they stand on court; on the bench (0) anybody may sit

// The catalogues of items and equipment: rows of PropsData and EquiConfigData; none for an id that they lack.
const List<Value>& items();
const List<Value>& articles();
Value item(int id);
Value article(int kind);

// The whole catalogue as the record PlayerList, and the stamp that changes when it does.
const Bytes& catalogue();
std::string version();

// Five for the places on court and some for the bench, one of them this star: "3:9000108,1:5017,…". Other seeds draw others;
// together they earn no more than the money. That of a new club leaves room under its salary cap for the first signing.
std::string squadAround(int star, unsigned seed, int money = 3500, int onBench = 2);

// Who is nearest to him in price and plays that place (0: the bench), but for those who are taken.
int standInFor(int playerId, int place, const std::set<int>& taken);

}
