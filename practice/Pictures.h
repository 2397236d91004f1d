#pragma once

#include <optional>
#include <string>

namespace practice {

// What the image server has under "…/NAME.png", as a PNG file: practice/data/pictures/NAME.svg (for a version's folder:
// rings/NAME.svg), or else the picture of the player with that id.
std::optional<std::string> picture(const std::string& path);

}
