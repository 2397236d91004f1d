#pragma once

#include "common/stores/RatingRules.h"
#include "practice/Club.h"

// What the screens show of a club's players, by the rules that they follow themselves.
namespace practice::ratings {

using Rating = RatingRules::Rating;

Rating base(int playerId);
List<Value> wornBy(const Club& club, int playerId); // EquiData
Rating ofEquipment(const Club& club, int playerId, const List<Value>& articles); // what they add to his base
Rating ofHonours(const Club& club, int playerId); // his own, and that of being the club's favourite
Rating ofRings(const Club& club, int playerId);
Rating full(const Club& club, int playerId); // with talents, honours and what he wears, but for the rings

// Attack and defence together, as if he wore what is usual at the club's level: the measure for his rivals.
int yardstick(const Club& club, int playerId);

}
