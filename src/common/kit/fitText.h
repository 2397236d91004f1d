#pragma once

#include "display/TextField.h"

// Shows a text in a box of a fixed width: one that is too long gets smaller letters.
void fitText(TextField& field, const std::string& text);
// The same for markup. The field keeps its format, so the next text starts at the full size again.
void fitHtml(TextField& field, const std::string& html);
