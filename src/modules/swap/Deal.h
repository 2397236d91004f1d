#pragma once

#include "modules/swap/SwapRules.h"
#include "records/swap.h"

#include <optional>
#include <vector>

namespace swapping {

// Catalogue ids, in the order in which a club put them up.
using Offer = std::vector<int>;
Offer readOffer(std::string_view text); // "101,7,2034"
std::string offerText(const Offer& offer);
int valueOf(const Offer& offer); // who is not in the catalogue counts 0

// One club at the table.
struct Side {
    Ref<SwapTeamData> club;
    Offer offer;
    bool agreed = false;

    double id() const;
    bool offers(int playerId) const;
    Ref<SwapPlayerData> player(int playerId) const; // none when he is not of its squad
    std::vector<Ref<SwapPlayerData>> squad() const; // the best paid first, but one X player before them
};

struct Figures {
    int attack = 0, defence = 0, salary = 0, price = 0;
};

// What lies on the table, as the manager sees it, and whether it is allowed. An onlooker's own side is the room's first club.
struct Deal : SwapRules {
    explicit Deal(const SwapTeamList& room);

    Side own, other;
    bool onlooker = false;

    // True when an offer changed, which ends both agreements. A push of another table is passed over.
    bool take(const SwapMoveData& push);

    struct Fault {
        const char* word;
        bool own;
    };
    std::optional<Fault> check() const; // the first rule that is broken

    static Figures now(const Side& side);
    Figures after(const Side& side) const;

private:
    const Side& opposite(const Side& side) const { return &side == &own ? other : own; }
};

}
