#pragma once

#include "display/DisplayObject.h"

// Dims the screen beneath a window that has just been shown, until it leaves. What is dimmed cannot be tapped. A neighbour that
// is `spared` stays bright, as the window does.
void veilBeneath(DisplayObject& window, const DisplayObject* spared = nullptr);

// Shows a window over a veil in the middle of the panel in view; a press beside it closes it.
void showOverVeil(const Ref<DisplayObject>& window);
