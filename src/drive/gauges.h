#pragma once

#include "display/Stage.h"

#include <iosfwd>
#include <string>

// What the scripts of tests/measures/ read off the running client. Each prints one line that begins with the name.
namespace gauges {

void memory(const std::string& name, std::ostream& out);
// Throws Script::Failed when pictures are drawn although none of them differs from the one before.
void rest(Stage& stage, const std::string& name, std::ostream& out);

}
