#pragma once

#include "common/Global.h"
#include "common/base/tell.h"

namespace hub {

// The bars ask the hub for things as any other module does.
inline void showModule(const std::string& name, const Value& argument = {})
{
    tell("Main", "showModule", argument, name);
}

}
