#pragma once

#include "practice/Club.h"

// A club's achievements, which HonorWord.json names, and the figures that they and the hall of fame count.
namespace practice::honours {

bool has(const Club& club, int id);
void award(const Club& club, int id); // nothing when it has it already
void crown(PracticeServer& server, int teamId); // it has won a season of the rank fight
int score(const Club& club); // the points of all that it has
// "level", "wins", "matches", or any deed (Club::did). A neighbour has a made-up past of deeds.
int count(const Club& club, const std::string& figure);

}
