#pragma once

#include "practice/Club.h"

#include <vector>

// The activities that run for a while. Scripts have only the player auction, until an order names others; a server that is
// played on follows a calendar.
namespace practice::activities {

std::vector<int> running(const Club& club);
bool runs(const Club& club, int activity);
// Also one that ended at midnight: until he logs in anew its icon and its panel promise its gifts.
bool pays(const Club& club, int activity);

int dayOfClub(const Club& club); // 1 on the day of its founding

// The items and the equipment of such texts: "131:2,301:1".
void grant(const Club& club, const std::string& items, const std::string& equipment, const std::string& why);

// Who has most of something, as the event panels read it: "id:name:count," for each club. The table is by club id.
std::string ranking(PracticeServer& server, const Value& counts);

inline Reply notRunning()
{
    return refused("123101");
}

}
