#pragma once

#include "display/DisplayObject.h"

// Lets a button's face go down a little while a finger is on the button.
void sinkWhenPressed(DisplayObject& button, const Ref<DisplayObject>& face);
