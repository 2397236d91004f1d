#pragma once

#include "common/base/Mediator.h"
#include "display/Clip.h"

namespace buildTeam {

// A secretary's data card.
class Secty_Tips final : public Clip {
public:
    Secty_Tips(const Mediator& words, const Value& secretary);
};

}
