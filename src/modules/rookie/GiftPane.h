#pragma once

#include "common/base/View.h"

#include <array>

namespace rookie {

// What an opened gift holds. The server gives it when the step is reported.
class GiftPane final : public View {
public:
    static constexpr int money = 888, shoes = 603; // every other id is an item

    GiftPane(const std::array<int, 3>& gifts, Task take);

private:
    void fill(const std::string& slot, int gift);
    void explain(const std::string& slot, std::function<Ref<DisplayObject>()> makeTip);

    Weak<DisplayObject> tip_;
};

}
