#pragma once

#include "platform/Value.h"

#include <string>

// Tells another module, or all: "*". Nobody hears it when the module is not open.
//
//     tell("Main", "showModule", {}, "City");
void tell(const std::string& module, const std::string& notification, const Value& body = {}, const std::string& type = {});
