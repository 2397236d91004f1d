#pragma once

#include "common/stores/RingWorth.h"
#include "practice/Squad.h"
#include "practice/Talents.h"

#include <array>
#include <functional>
#include <vector>

namespace practice {

// A player in a match.
struct Athlete {
    static constexpr int foulLimit = 6;

    int id = 0;
    int slot = 0; // 1 PG, 2 SF, 3 C, 4 SG, 5 PF; 0: the bench
    double stamina = 100;
    double noted = stamina; // when it was last written into his club's books
    bool healthy = true;
    Value card; // his row of the catalogue
    double attack = 0, defence = 0; // with all that raises his figures
    RingWorth::ByType rings {};

    // His line of the box score.
    int fgm = 0, fga = 0, ftm = 0, fta = 0, pts = 0, threePm = 0, threePa = 0, reb = 0, ast = 0, stl = 0, blk = 0, to = 0, pf = 0;
    double seconds = 0;
    int streak = 0; // shots in a row: made above 0, missed below

    bool mayComeOn() const { return slot == 0 && healthy && pf < foulLimit; }
    double fit(int atSlot) const; // 1 at his own position, down to 0.2
    double freshness() const; // 1 when rested, down to 0.2
    double power() const { return std::min(100.0, stamina + rings[RingWorth::stamina]); }
    bool tired() const { return power() < 66; } // soon he loses his strength
    double use(int atSlot) const; // for choosing between men and places
};

// A club in a match. It is a copy: what the match does to the club is written back at the end.
struct Team {
    enum Play { attack, defence };

    explicit Team(const Club& club);

    Club club;
    int id;
    std::vector<Athlete> squad;
    std::vector<squad::Combination> combinations;
    std::array<int, 2> tactic {}; // by Play; 0: none
    double strength = 1; // what talents and the mode add
    double effort = 1; // how much the match tires it
    double schooling = 1; // of its tactics, by the tactics centre of a manager's league
    bool computer = false; // its coach acts by himself
    bool attended = false; // its manager is watching, so nobody else changes his five
    bool left = false; // he was, and has gone

    int morale = 50;
    int timeOuts = 0; // used
    std::vector<int> periods; // its points in each
    int roaring = 0, drilled = 0, booed = 0, seenThrough = 0; // plays for which an item still works

    int score() const;
    Athlete* find(int playerId);
    Athlete& at(int slot);
    // Of the bench; none when nobody may come on.
    Athlete* bestFor(
        int slot, const std::function<bool(const Athlete&)>& among = [](const Athlete&) { return true; });
    int gradeOf(Play play, int tacticId) const; // 0: not learned
    std::string tacticName(Play play) const;
    int talent(talents::Id talent) const { return talents::worth(club, talent); }
    double factor(talents::Id talent) const { return talents::factor(club, talent); }
    std::string coaches() const; // "attack,defence"
    double together(Play play) const; // the factor of a combination that is on court
    // What a player on the court is worth just now, and the five together.
    double worth(const Athlete& athlete, Play play) const;
    double worth(Play play) const;
};

}
