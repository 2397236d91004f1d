#pragma once

#include <string>

// A server whose managers try to spoil the screens of others: on their way to the client all names of clubs and leagues are
// as long as they may be, and they, the mottoes, notices and chat lines are full of markup. The order "rowdy" turns it on.
namespace practice::rowdy {

// Stands behind each of those tags. Where it can be read without its tag before it, the tag was taken for formatting.
inline constexpr const char* sign = "¤";

std::string dressed(const std::string& field, const std::string& text);
std::string plain(const std::string& request); // with the names as the server knows them

}
