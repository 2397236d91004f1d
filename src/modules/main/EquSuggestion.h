#pragma once

#include "records/catalogue.h"

namespace hub {

// Who should wear a new article of equipment.
struct EquSuggestion {
    // The best player who may, and wears nothing in its place; or none. It leaves the roster sorted by salary.
    static Ref<PlayerData> wearerOf(int equiId);
};

}
