#pragma once

#include "common/base/Asker.h"
#include "common/base/View.h"
#include "records/dynasty.h"

// What the screens of the famous challenge have in common.
namespace famousPK {

inline constexpr Asker ask {"FamousPK"};
bool playsKind(int kind); // the club's running match is of it
void watchOwnMatch();

// On a card of one of the five teams, from 0: its star, its badge and its name.
void showTeam(View& card, int place, std::string_view nameField);

// What the list says of the club's own room.
Ref<PKDynastyRoomData> summaryOf(const MyPKDynastyRoomData& room);
// What a member's warm-up games are worth in a slot, from 0.
std::optional<int> bonusOf(const PKDynastyUserData& member, int slot);

}
