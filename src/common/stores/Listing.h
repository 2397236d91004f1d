#pragma once

#include "records/roster.h"

#include <map>
#include <string>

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
