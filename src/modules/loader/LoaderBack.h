#pragma once

#include "display/Clip.h"

namespace loader {

// What the manager sees meanwhile.
class LoaderBack final : public Clip {
public:
    LoaderBack();
};

}
