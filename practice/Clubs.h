#pragma once

#include "practice/PracticeServer.h"

// All clubs of the game: those of the managers who play here and a neighbourhood of made-up ones.
namespace practice::clubs {

// practice/data/clubs.json: teamId, teamName, teamLogo, grade and description of the made-up clubs, strongest first.
const List<Value>& neighbours();
// Any club by its id; none when there is none. A made-up one is founded when somebody first looks.
Club of(PracticeServer& server, int teamId);
bool nameTaken(const PracticeServer& server, const Value& name);
// Founds a manager's club at his place and gives it its first friends.
Club found(PracticeServer& server, const std::string& place, const std::string& name, const std::string& squad, int secretary);
// For tests and scripts that need no beginning: an account of this name with the password "secret", and its club.
Club ready(PracticeServer& server, const std::string& account, const std::string& name);

}
