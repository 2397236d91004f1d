#pragma once

#include "display/Art.h"

struct ClassUtil {
    // A new clip of an art symbol, or none when no loaded library has it.
    static Ref<Clip> getMCByName(std::string_view name) { return art::find(name); }
};
