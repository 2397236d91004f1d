#pragma once

#include "platform/Ref.h"

#include <array>

// Five charts of a kind serve all screens in turn: the sixth caller gets the first again, wherever it stands.
template <class Chart>
Ref<Chart> nextOfPool()
{
    static std::array<Ref<Chart>, 5> pool;
    static std::size_t turn = 0;
    Ref<Chart>& chart = pool[turn++ % pool.size()];
    if (!chart)
        chart = make<Chart>();
    return chart;
}
