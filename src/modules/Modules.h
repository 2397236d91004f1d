#pragma once

#include "common/base/Module.h"

#include <string>

// The table of all modules. The name begins with a small letter; a name that no module has gives none.
Ref<Module> makeModule(const std::string& name);
