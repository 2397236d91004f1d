#pragma once

#include "common/base/View.h"
#include "records/items.h"

namespace equ {

// What a workshop item is, with the button that chooses it.
class EquPronTips final : public View {
public:
    EquPronTips(const PropsData& item, Task choose);
};

}
