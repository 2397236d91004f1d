#pragma once

#include "common/base/View.h"

namespace buildTeam {

// A secretary's data card.
class Secty_Tips final : public View {
public:
    explicit Secty_Tips(const Value& secretary);
};

}
