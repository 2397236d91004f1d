#pragma once

#include <array>

struct FamousPKConst {
    // Teams of the league. A warm-up card and a slot of a room meet the one at their place.
    static constexpr std::array teams {105, 101, 114, 102, 107};
    static constexpr int slots = teams.size();
    static constexpr int level = 30;
    static constexpr int warmUps = 3; // against each

    static constexpr int ready = 1, playing = 2; // a member's status
    static constexpr int roomIsOver = 3; // a room's
    static constexpr int leftTheRoom = -1; // in place of its number
    static constexpr int roomService = 17; // the key that ends the pushes of the room

    static constexpr int cards = 10, picks = 3; // of a week; the first is free
    static constexpr int noCards = 103110; // the refusal of a week without a win
    static constexpr int pickPrice = 399; // coupons
    static constexpr int equipmentGift = 2;
};
