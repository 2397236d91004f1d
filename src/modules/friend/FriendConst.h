#pragma once

#include <cstddef>

struct FriendConst {
    static constexpr std::size_t STORENUM = 30; // older lines that a new one leaves in a club's history
    static constexpr std::size_t RECENTNUM = 10;
    static constexpr std::size_t FRIENDNUM = 30, FRIENDMAXNUM = 40; // friends and black list together

    static constexpr std::size_t most(int level) { return level >= 40 ? FRIENDMAXNUM : FRIENDNUM; }
};
