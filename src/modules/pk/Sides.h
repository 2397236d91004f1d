#pragma once

#include "records/pk.h"

namespace pk {

// One club of the match. Its records and lists are those of the start record, so a change shows everywhere.
struct Side {
    double id = 0;
    Ref<PKTeamInfoData> info;
    List<Ref<PKPlayerPosData>> players;
    List<Ref<EquiData>> equipment;
    List<Ref<TeamTalentData>> talents;
    List<Ref<TeamGroupData>> groups;

    std::string name() const; // escaped
    Ref<PKPlayerPosData> player(int playerId) const; // none when he is not theirs
};

// How every screen of the match tells the two clubs apart. The own side is the manager's club, at home or away, and for a
// spectator the home club; it stands on the left and comes first.
struct Sides {
    static constexpr const char* ownColor = "#FFE380";
    static constexpr const char* otherColor = "#77BEDA";

    explicit Sides(const PKMainData& match);

    Side me, opp;
    bool isStandBy = false; // the manager's club does not play
    bool away = false; // the own side is the away club

    const Side* of(double clubId) const; // none for a club that does not play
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
