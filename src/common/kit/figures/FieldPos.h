#pragma once

#include "display/Clip.h"

// The badge that names a court position below the player who holds it. A text that is no position leaves it empty.
class FieldPos final : public Container {
public:
    FieldPos();
    void init(const std::string& position, double x = 0, double y = 0); // and to the top of its parent

    const Ref<Clip> u;
};
