#pragma once

#include "practice/Club.h"

// The player cards of a club. What is done with them stands in answers/cards.cpp.
namespace practice::cards {

Value give(const Club& club, int playerId, int stars, const std::string& why); // the new card, a PlayerCardData
Value give(const Club& club, const std::string& card, const std::string& why); // "PLAYER:STARS", as prizes name it

}
