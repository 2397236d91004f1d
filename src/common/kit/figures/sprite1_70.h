#pragma once

#include "display/Clip.h"

// A burst of rays around its origin: the one ray of the art and 48 more, each turned and sized by chance.
class sprite1_70 final : public Clip {
public:
    sprite1_70();
};
