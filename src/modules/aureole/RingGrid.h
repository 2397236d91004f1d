#pragma once

#include "modules/aureole/AureoleCell.h"

namespace aureole {

// A page of rings: six to a line in the bag, three beside the bonus of a player.
class RingGrid final : public Container {
public:
    static constexpr int ringsAPage = 12;

    std::function<void(const Ref<AureoleCell>&)> onTap;

    void show(const Rings& rings, int page, AureoleCell::Role role);
    Ref<AureoleCell> first() const { return cells_.empty() ? nullptr : cells_.first(); }

private:
    List<Ref<AureoleCell>> cells_; // as many as a page has needed so far
};

}
