#pragma once

#include "practice/Club.h"

// The transfer market's books: who is offered, and what was paid in the past.
//
// A listing has the fields of TradeData (tradeId, playerId, playerPrice, payPrice, teamName, teamId), and `tp` (1: of the
// squad, 2: of the resting room), `since` and `until`, the moments of its beginning and end, and `seen` once a neighbour has
// looked at a manager's. The player stays with his club while he is listed.
namespace practice::market {

// What the funds that a player is worth cost in coupons. At that price neither who buys and fires him gains, nor who signs and
// sells him.
int worth(int playerId);
bool sells(int playerId); // neighbours buy whoever is worth the least price that may be asked
// Of all clubs, oldest first. Those whose time is up are gone; a manager's lasts until a neighbour has looked at it, which may
// come late when the game was closed or the device slept.
List<Value> listings(PracticeServer& server);
constexpr double untilSomebodyLooks = 3 * 60'000;
constexpr int mostDays = 3;
Value listingOf(const Club& club, int playerId); // none when he is not listed
// The checks and the tickets are the caller's.
Value list(const Club& club, const Value& player, int from, int price, int days);
void withdraw(PracticeServer& server, const Value& listing);
// One page of rows as a reply holds it: the rows under their name, and `page`. Beyond the last page there are none.
Value pageOf(const List<Value>& rows, const std::string& name, const Value& asked);
Reply stillListed(); // the refusal of whatever would take a listed player away

// Rows of TradeLogData, newest first: the deals that were noted, and those that neighbours made among themselves.
List<Value> deals(PracticeServer& server, int playerId);
void noteDeal(PracticeServer& server, const Value& listing);

}
