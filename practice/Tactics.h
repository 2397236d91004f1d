#pragma once

#include "practice/Club.h"

// What other modes pay into a club's tactics and coaches.
namespace practice::tactics {

void train(const Club& club, int points); // its default pair
void giveCoachCard(const Club& club, int coachId);

}
