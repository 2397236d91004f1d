#pragma once

#include "display/SvgTree.h"
#include "display/Symbol.h"

// Reads the symbols of a library file. What the file asks for and a clip cannot do is reported, with the symbol's name.
std::vector<Ref<Symbol>> readLibrary(const std::string& svg, const SvgElement& sharedDefinitions);
