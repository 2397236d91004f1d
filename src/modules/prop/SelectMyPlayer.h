#pragma once

#include "common/kit/windows/BoxView.h"

class SelectPane;

namespace prop {

// What the modal box shows to choose the player on whom an item is used. For a contract talk it shows his prices too.
class SelectMyPlayer final : public BoxView {
public:
    SelectMyPlayer(int item, const std::vector<int>& players, int preferred);

    const int item;
    Signal<int> onChange, onOk;
    int chosen() const;
    void showPrices(); // of the chosen one, as far as the store has them

private:
    void showChosen();

    const Ref<SelectPane> players_;
};

}
