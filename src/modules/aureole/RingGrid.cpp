#include "modules/aureole/RingGrid.h"

namespace aureole {

namespace {

constexpr int bagColumns = 6, playerColumns = 3;
constexpr double columnPitch = 120, rowPitch = 128;

}

RingGrid::RingGrid(std::function<void(const Ref<AureoleCell>&)> tap)
    : tap_(std::move(tap))
{
}

void RingGrid::show(const Rings& rings, int page, AureoleCell::Role role)
{
    const int first = (page - 1) * ringsAPage, count = std::min(ringsAPage, rings.count() - first);
    const int columns = role == AureoleCell::inBag ? bagColumns : playerColumns;
    for (const Ref<AureoleCell>& cell : cells_)
        cell->visible(false);
    for (int place = 0; place < count; ++place) {
        const Ref<AureoleCell> cell = cellAt(place);
        cell->role = role;
        cell->place(columnPitch * (place % columns), rowPitch * (place / columns));
        cell->update(rings[std::size_t(first + place)]);
        cell->visible(true);
    }
}

Ref<AureoleCell> RingGrid::cellAt(int place)
{
    if (place == cells_.count()) {
        cells_.push(add(make<AureoleCell>(AureoleCell::inBag)));
        cells_.last()->on(events::click, [this, cell = cells_.last().get()] { tap_(cell); });
    }
    return cells_[std::size_t(place)];
}

Ref<AureoleCell> RingGrid::first() const
{
    return cells_.empty() ? nullptr : cells_.first();
}

}
