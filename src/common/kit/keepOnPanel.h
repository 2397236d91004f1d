#pragma once

#include "display/DisplayObject.h"

// Brings an object of the current panel back that passes its left, right or top edge. Wide cards do when the finger is near
// the middle.
void keepOnPanel(const Ref<DisplayObject>& object);
