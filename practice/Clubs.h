#pragma once

#include "practice/PracticeServer.h"

// All clubs of the game: those of the managers who play here and a neighbourhood of made-up ones.
namespace practice::clubs {

inline constexpr int pastTheGuide = 104; // the step of a ready club

// practice/data/clubs.json: teamId, teamName, teamLogo, grade and description of the made-up clubs, strongest first.
const List<Value>& neighbours();
// Any club by its id or name; none when there is none. A made-up one is founded when somebody first looks, as a ready one.
Club of(PracticeServer& server, int teamId);
Club named(PracticeServer& server, const Value& name);
std::vector<Club> all(PracticeServer& server); // that are founded so far
// Those, and of each other neighbour only its record, to be read: for lists, since founding them all takes long.
std::vector<Club> outlines(PracticeServer& server);
Club among(const std::vector<Club>& known, int teamId); // none when it is not
// What a ready club of this level has a player wear at his place on court: rows of EquiData with equiId and grade.
List<Value> usualSet(int level, int place);
// Founds a manager's club at his place and gives it its first friends.
Club found(PracticeServer& server, const std::string& place, const std::string& name, const std::string& squad, int secretary);
// For those who need no beginning: an account of this name with the password "secret" and the mail address "NAME@example.com",
// and its club: past the guide, with the funds, players, items and equipment of its level. Level 0: as it is just after its
// founding. An account that is there keeps what it has.
Club ready(PracticeServer& server, const std::string& account, const std::string& name, int level = 0);
// The ready club that a visitor is told of. Its bench makes a super team with its star.
inline const std::string sampleAccount = "manager";
// That of level 40: every room is open to it, and it can win a highest tournament.
inline const std::string seasonedAccount = "veteran";
}
