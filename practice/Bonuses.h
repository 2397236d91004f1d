#pragma once

#include "practice/Club.h"
#include "practice/PracticeServer.h"

// The items that work for a while after their use, and that a match has to know.
namespace practice::bonuses {

constexpr int cheerleaders = 115, doubleExperience = 120, fieryBench = 138;

inline bool runs(const Club& club, int item)
{
    return club.kept("services")[std::to_string(item)].number() > club.server().now();
}

}
