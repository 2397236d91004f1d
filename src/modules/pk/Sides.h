#pragma once

#include "modules/pk/Team.h"

namespace pk {

// How every screen of the match tells the two clubs apart. The own side is the manager's club, at home or away, and for a
// spectator the home club; it stands on the left and comes first.
struct Sides {
    static constexpr const char* ownColor = "#FFE380";
    static constexpr const char* otherColor = "#77BEDA";

    explicit Sides(const PKMainData& match);

    Team me, opp;
    bool isStandBy = false; // the manager's club does not play
    bool away = false; // the own side is the away club

    const Team* of(double clubId) const; // none for a club that does not play
    Team& teamOf(double clubId) { return clubId == me.id ? me : opp; }
    const Team& otherThan(const Team& one) const { return &one == &me ? opp : me; }
    const char* colorOf(double clubId) const { return clubId == me.id ? ownColor : otherColor; }
    // Of two values that a record has for home and away: the own side's, then the other's.
    template <class T>
    std::pair<T, T> ownFirst(const T& ofHome, const T& ofAway) const
    {
        return away ? std::pair(ofAway, ofHome) : std::pair(ofHome, ofAway);
    }
    // A text of the server in which clubs stand as their ids, with this markup in their places.
    std::string named(const std::string& text, const std::string& own, const std::string& other) const;
};

}
