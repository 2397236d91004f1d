#pragma once

#include "common/kit/windows/BoxView.h"
#include "common/stores/PData.h"

namespace prop {

// What the modal box shows to sell some of a stack.
class SellPropPane final : public BoxView {
public:
    explicit SellPropPane(const PData& stack);

    Signal<int> onSell; // from 1 to all of the stack

private:
    void confirm(int owned);
};

}
