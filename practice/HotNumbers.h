#pragma once

#include "practice/Hooks.h"

namespace practice {

// The home screen asks what the club has used of its allowances: each subject adds its HotNumData.
using OnHotNumbers = Hook<struct HotNumbers, const Club&, List<Value>&>;

}
