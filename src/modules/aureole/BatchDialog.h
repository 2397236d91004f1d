#pragma once

#include "common/base/View.h"

namespace aureole {

// Asks how often to explore with one exploration card, and tells what that costs.
class BatchDialog final : public View {
public:
    BatchDialog();

    std::function<void(int count)> explore;
    void showMoney(int madeToday);

private:
    int count() const;
    void confirm();

    int madeToday_ = 0;
};

}
