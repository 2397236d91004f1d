#pragma once

#include "practice/Club.h"

namespace practice::secondPassword {

// Whether this lets the club's manager do what is protected. Without a password anything does.
bool opens(const Club& club, const std::string& password);
Reply wrong();

}
