#pragma once

#include "common/Global.h"
#include "common/base/EngineInter.h"

namespace hub {

// The bars ask the hub for things as any other module does.
inline void tellHub(const std::string& notification, const Value& body = {}, const std::string& type = {})
{
    EngineInter::tell("Main", notification, body, type);
}

inline void showModule(const std::string& name, const Value& argument = {})
{
    tellHub("showModule", argument, name);
}

}
