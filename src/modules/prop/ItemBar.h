#pragma once

#include "common/base/View.h"
#include "common/stores/PData.h"
#include "platform/List.h"

class TouchScrollPane;

namespace prop {

// The items that can be used on the court or in the match, side by side.
class ItemBar final : public View {
public:
    ItemBar(std::function<void(const Ref<PData>&)> use, Task shop, Task close);

    void show(const List<Ref<PData>>& items);
    void mark(int item); // whose player is being chosen

private:
    const std::function<void(const Ref<PData>&)> use_;
    const Ref<TouchScrollPane> pane_;
    const Ref<Container> entries_;
    std::map<int, Ref<DisplayObject>> marks_;
};

}
