#pragma once

#include "practice/Messages.h"

#include <string>

class PracticeServer;

// A server whose managers try to spoil the screens of others: on their way to the client all names of clubs and leagues are
// as long as they may be, and they, the mottoes, notices and chat lines are full of markup. The order "rowdy" turns it on.
// After "rowdy wide" every name is the widest that the founding form takes instead, and there is no markup.
namespace practice::rowdy {

// Stands behind each of those tags. Where it can be read without its tag before it, the tag was taken for formatting.
inline constexpr const char* sign = "¤";
inline constexpr const char* wideName = "WWWWWWWWWWWW";

std::string name(PracticeServer& server, const std::string& known); // as the client gets it, rowdy or not
Rewrite dresser(PracticeServer& server);
std::string plain(const std::string& request); // with the names as the server knows them

}
