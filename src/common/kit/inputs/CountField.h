#pragma once

#include "display/TextField.h"
#include "platform/Loop.h"

// Makes a text field of a dialog take a count: digits from the keyboard, and from the keypad that a tap opens at a place of
// the field's parent. It starts at 1. The keypad goes when the field does.
void takeCount(const Ref<TextField>& field, int digits, int most, Point keypad, Task changed = {});
