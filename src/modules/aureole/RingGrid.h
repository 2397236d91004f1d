#pragma once

#include "modules/aureole/AureoleCell.h"

namespace aureole {

// A page of rings: six to a line in the bag, three beside the bonus of a player.
class RingGrid final : public Container {
public:
    static constexpr int ringsAPage = 12;

    explicit RingGrid(std::function<void(const Ref<AureoleCell>&)> tap);

    void show(const Rings& rings, int page, AureoleCell::Role role);
    Ref<AureoleCell> first() const; // none before there was a ring to show

private:
    Ref<AureoleCell> cellAt(int place);

    const std::function<void(const Ref<AureoleCell>&)> tap_;
    List<Ref<AureoleCell>> cells_;
};

}
