#pragma once

#include "records/items.h"

#include <vector>

// Four articles of the club become a better one, or nothing. The server tells what came of them in a message that does not name
// them, and the workshop may have closed by then.
struct Synthesis {
    static void begin(const std::vector<int>& articles);
    static bool end(const Ref<EquiData>& made); // into the club's equipment; false when none was under way
};
