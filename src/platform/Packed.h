#pragma once

#include "platform/Value.h"

#include <string>
#include <string_view>

// A value as bytes, to keep it on the device: one byte for its kind, then as few as it needs. Numbers, texts, bytes,
// lists and tables come back as they were, tables in their order. Objects and functions can't be kept: they become none,
// with a report.
std::string packed(const Value& value);
// Throws at whatever packed() has not written.
Value unpacked(std::string_view bytes);
