#pragma once

#include "common/stores/Player.h"
#include "modules/pk/Team.h"

#include <map>

namespace pk {

// The attack and defence of a club's five, as the scoreboard shows them. What depends only on who plays is worked out once
// a lineup; stamina, coaches and rings come with every play.
class Strength {
public:
    Strength(const Team& team, int matchKind);

    void rateLineup(); // the coaches are those of the start again
    Player::Rating total(const List<Ref<PlayerRingData>>& rings = {});

    Player::Rating coach; // in percent
    const int rankFightRate; // in percent; 0 in other matches

    static int getAttDefByPower(int stamina); // in percent
    static int getRFightBuff(int tier);

private:
    const Team& team_;
    const int fans_; // in percent
    std::map<int, Player::Rating> abilities_; // by player
    Player::Rating bonus_; // of combinations, talents and cards
};

}
