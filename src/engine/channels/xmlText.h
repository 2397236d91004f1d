#pragma once

#include <string>

// The text of the first element of that name in an XML document; empty when there is none. Throws when it is not well formed.
std::string xmlText(const std::string& xml, const std::string& element);
