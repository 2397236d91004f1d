#pragma once

#include "modules/aureole/RingData.h"

namespace aureole {

// A ring with its level: large and named in the grid, small in the selection bar.
class AureoleCell final : public View {
public:
    enum Role { pickedFromBag, inBag, onPlayer, pickedFromPlayer };

    explicit AureoleCell(Role role);

    Role role;
    Ref<RingData> data;
    int index = 0; // in which order it entered the bar

    bool inBar() const { return role == pickedFromBag || role == pickedFromPlayer; }
    void update(const Ref<RingData>& ring);
    void resetUI(); // draws the ring that it holds; the picture stays while the kind does

private:
    std::optional<int> drawn_;
};

}
