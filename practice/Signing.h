#pragma once

#include "practice/Club.h"

#include <optional>
#include <vector>

// What scout, draft and auction have in common.
namespace practice::signing {

// So many players of the league in this range of prices. When it holds too few on this day, the next dearer ones come in, and
// when there are none, the next cheaper ones. No X players; for a club none that it has, and nobody injured. With a place only
// those who play there.
std::vector<int> draw(PracticeServer& server, int count, int least, int most, const Club& club = {}, int place = 0);
std::string joined(const std::vector<int>& ids);

// Takes the fee and puts him on the bench; or gives the refusal, and does nothing.
std::optional<Reply> sign(const Club& club, int playerId, int fee, int salary, const std::string& why);
std::optional<Reply> stalePrice(const Value& asked); // its todayPrice is not that of its playerId

}
