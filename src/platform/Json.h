#pragma once

#include "platform/Value.h"

namespace json {

// Throws when the text is not JSON, or nests deeper than 200 levels.
Value read(std::string_view text);
// Tables keep their order. Functions, objects and bytes are written as null.
std::string write(const Value& value);

}
