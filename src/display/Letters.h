#pragma once

#include "display/Outline.h"

#include <string>

struct _PangoLayout;

// The one font of the game.
namespace letters {

_PangoLayout* newLayout(double size, bool bold); // an empty one, which the caller owns
// A line in letters of size 1 that stands on y = 0, with this part of its width before x = 0.
Outline outline(const std::string& text, bool bold, double spacing, double before);
// The letters that texts have drawn are kept, in each of their sizes, and a match's commentary leaves thousands behind.
void forget(); // they are drawn anew when a text needs them

}
