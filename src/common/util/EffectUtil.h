#pragma once

#include "display/TextField.h"
#include "platform/Loop.h"

#include <string>

struct EffectUtil {
    // Rolls the number that a field shows from one value to another, lit meanwhile. cancel() of what it gives stops the roll
    // where it is; 0: there is nothing to roll.
    static TimerId numScroll(const Ref<TextField>& field, int from, int to, const std::string& suffix = "",
        const std::string& color = "#ffffff", double width = 100, double height = 20, Task callback = {});
};
