#pragma once

#include "common/base/Asker.h"
#include "platform/Record.h"

// What the tables, the team rooms and the hall's own buttons have in common.
namespace pkHall {

// Why the club cannot sit down in a room, as markup; empty when it can. The action is a key of the hall's words.
std::string obstacle(int room, const char* action);
bool maySit(int room, const char* action); // else the manager has been told why

inline constexpr Asker ask {"PkHall"};
void askWithRatings(int service, Value params); // a team room shows what its members say of their strength

bool isNobody(const Int64& club);

}
