#pragma once

#include <map>
#include <string>
#include <vector>

namespace court {

// A place of the lineup and who is on it.
struct Spot {
    static constexpr int bench = 0, locked = -1;
    int posId = bench; // or a court slot: 1 PG, 2 SF, 3 C, 4 SG, 5 PF
    int playerId = 0; // 0: nobody

    bool onCourt() const { return posId > 0; }
    bool taken() const { return playerId > 0; }
};

// The rules by which the club's players change places.
struct Lineup {
    static constexpr int slots = 5, seats = 6, openSeats = 4;

    // The slots to light for a player: of those that he plays the first and the last.
    static std::vector<int> suiting(int playerId);

    enum class Drop { accepted, noTarget, samePlayer };
    static Drop hitTest(const Spot& from, const Spot& to);
    // How much stronger, or weaker, he makes the club by going from one slot to another.
    static int getChangeNum(int from, int to, int playerId);
    // How much the club gains when the player of a seat takes a slot.
    static int gain(const Spot& seat, const Spot& slot);

    using Starters = std::map<int, int>; // by slot
    // "1:201,2:305,…". Empty when it is too short to be a lineup.
    static std::string text(const Starters& starters);
};

}
