#pragma once

#include "records/roster.h"

#include <map>
#include <string>

// The rules of the transfer market, for its own screens and for the resting room's.
struct FreeBuyConst {
    static constexpr int grade = 10; // the club level from which the market takes a listing; the room's own is lower
    static constexpr int buyGrade = 12;
    static constexpr int minPrice = 50, maxPrice = 99999; // in coupons
    static constexpr int ticket = 107; // the item of which a listing takes one a day

    static constexpr int fee(int price) { return (price * 5 + 99) / 100; }
};

// A player as a form offers him.
struct Listing {
    Ref<TeamPlayerData> player;
    std::string price; // as it was typed
    int days = 1;

    enum class Fault { none, price, locked, gradeX, timeLimited, tickets };
    Fault check() const; // the first, in this order

    static constexpr int fromSquad = 1, fromRoom = 2;
    Value request(int from) const; // for SENDTRADE
};

// Whom the club has on the market, from the answer to MYTRADEPLAYER: "1:215,2:1015,".
class Listings {
public:
    explicit Listings(std::string_view text = "");
    bool has(int playerId) const { return from_.contains(playerId); }
    bool hasInRoom(int playerId) const { return has(playerId) && from_.at(playerId) == Listing::fromRoom; }

private:
    std::map<int, int> from_;
};
