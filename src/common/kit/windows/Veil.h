#pragma once

#include "display/Container.h"

// Dims the panel behind a window that a press beside it closes. What is dimmed cannot be tapped; it goes with the window.
class Veil final : public Container {
public:
    static void popUp(const Ref<DisplayObject>& window); // in the middle of the panel in view
};
