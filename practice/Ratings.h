#pragma once

#include "common/stores/RingWorth.h"
#include "practice/Club.h"

// What the screens show of a club's players, by the rules that they follow themselves.
namespace practice::ratings {

using Rating = RatingRules::Rating;

Rating base(int playerId);
List<Value> wornBy(const Club& club, int playerId); // EquiData
// What he has more with these articles, and by talents, honours and being the club's favourite.
RatingRules::Ability aboveBase(const Club& club, int playerId, const List<Value>& articles);
RingWorth::ByType ringsOf(const Club& club, int playerId); // the values of those that he wears
Rating ofRings(const RingWorth::ByType& worn);
Rating full(const Club& club, int playerId); // with all that and what he wears, but for the rings

// Attack and defence together, as if he wore what is usual at the club's level: the measure for his rivals.
int yardstick(const Club& club, int playerId);

}
