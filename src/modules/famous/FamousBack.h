#pragma once

#include "common/base/View.h"

class TouchScrollPane;

namespace famous {

// The hall, with a button for each list: three above, the others in a strip along the floor.
class FamousBack final : public View {
public:
    FamousBack();

    std::function<void(int category)> choose;
    void light(int category);

private:
    std::map<int, Ref<Clip>> buttons_; // by category
    const Ref<TouchScrollPane> strip_;
};

}
