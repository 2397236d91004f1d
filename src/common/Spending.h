#pragma once

#include "platform/Value.h"

// Whether a request may cost the club money, an item, an article or a player. It never goes out twice
// for one tap, and the manager hears of it when it comes to nothing.
bool spends(int service, const Value& params);
