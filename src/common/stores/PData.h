#pragma once

#include "platform/Ref.h"

#include <string>

// An item as the bag and the item bars of court and match list it.
struct PData final : public Counted {
    int id = 0;
    int type = 0;
    int num = 0;
    std::string name;
    std::string info;
    int order = 0;

    Ref<PData> clone() const { return make<PData>(*this); }
};
