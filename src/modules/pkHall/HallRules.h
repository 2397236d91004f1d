#pragma once

#include "platform/Record.h"

// What the tables, the team rooms and the hall's own buttons have in common.
namespace pkHall {

// Why the club cannot sit down in a room, as markup; empty when it can. The action is a key of the hall's words.
std::string obstacle(int room, const char* action);
bool maySit(int room, const char* action); // else the manager has been told why

void ask(int service, Value params = Value::emptyTable());
void askWithRatings(int service, Value params); // a team room shows what its members say of their strength
void viewMatchOf(const Int64& club);

bool isOwn(const Int64& club);
bool isNobody(const Int64& club);

}
