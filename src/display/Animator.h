#pragma once

#include "display/Tween.h"

// Moves every running animation before each picture.
class Animator {
public:
    static void start(Ref<Tween> tween, double seconds);
    static void step();
    static bool busy();
    static void stopAll();
};
