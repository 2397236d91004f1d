#pragma once

#include "platform/Value.h"

#include <set>
#include <string>
#include <vector>

// The made-up league that every club draws from. On the day on which the turned clock begins it is as practice/data/players.json
// has it. From there on prices, form and injuries take their course, the same for everybody who asks.
namespace practice::league {

inline constexpr int firstDay = 19783; // 1 March 2024, as PracticeServer::day() counts
void turnTo(int day); // the server does, at midnight

// From -1 to 1, the same for the same three numbers.
double luck(int who, int day, int what);

// The players, dearest first by the prices of the file, those of grade X behind them; rows of the record PlayerData.
const List<Value>& players();
Value player(int id); // throws when there is none
int priceOn(int id, int day);

struct Candidate {
    int id, price;
};
const std::vector<Candidate>& cheapestFirst(); // by today's prices, without those of grade X
bool injured(int id);
Value sums(int id); // what he did in the season, a row of PlayerCapData
int honour(int id); // his playerType: of the week or the month, or 0
bool plays(const Value& player, int place); // 1 to 5, as they stand on court; on the bench (0) anybody may sit

// The catalogues of items, equipment and rings: rows of PropsData, EquiConfigData and PlayerRingConfigData; none for an id
// that they lack.
const List<Value>& items();
const List<Value>& articles();
const List<Value>& rings();
Value item(int id);
Value article(int kind);
Value ring(int kind);

// The whole catalogue as the record PlayerList, and the stamp that changes when it does.
const Bytes& catalogue();
std::string version();

// Five for the places on court and some for the bench, one of them this star: "3:9000108,1:5017,…". Other seeds draw others;
// together they earn no more than the money, by the prices of the file. That of a new club leaves room under its salary cap
// for the first signing.
inline constexpr int moneyOfANewClub = 3500;
std::string squadAround(int star, unsigned seed, int money = moneyOfANewClub, int onBench = 2);

// Who is nearest to him in price and plays that place (0: the bench), but for those who are taken.
int standInFor(int playerId, int place, const std::set<int>& taken);

}
