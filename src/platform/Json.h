#pragma once

#include "platform/Value.h"

namespace json {

// Throws when the text is not JSON, nests deeper than 200 levels or holds more values than that.
Value read(std::string_view text, int mostValues = 250'000);
// Tables keep their order. Functions, objects and bytes are written as null.
std::string write(const Value& value);

}
