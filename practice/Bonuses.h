#pragma once

#include "practice/Club.h"
#include "practice/PracticeServer.h"

// The items that work for a while after their use, and that a match has to know.
namespace practice::bonuses {

constexpr int cheerleaders = 115, doubleExperience = 120, fieryBench = 138;
constexpr int blessing = 300; // of the season's end

inline bool runs(const Club& club, int item)
{
    return club.kept("services")[std::to_string(item)].number() > club.server().now();
}

inline void extend(const Club& club, int type, double milliseconds)
{
    Value ends = club.kept("services");
    ends.set(std::to_string(type), std::max(club.server().now(), ends[std::to_string(type)].number()) + milliseconds);
}

}
