#include "modules/aureole/RingGrid.h"

namespace aureole {

void RingGrid::show(const Rings& rings, int page, AureoleCell::Role role)
{
    constexpr double columnPitch = 120, rowPitch = 128;
    const int columns = role == AureoleCell::inBag ? 6 : 3;
    const int first = (page - 1) * ringsAPage, count = std::min(ringsAPage, rings.count() - first);
    while (cells_.count() < count) {
        cells_.push(add(make<AureoleCell>(role)));
        cells_.last()->on(events::click, [this, cell = cells_.last().get()] { onTap(cell); });
    }
    for (int place = 0; place < cells_.count(); ++place) {
        AureoleCell& cell = *cells_[std::size_t(place)];
        cell.visible(place < count);
        if (place >= count)
            continue;
        cell.role = role;
        cell.place(columnPitch * (place % columns), rowPitch * (place / columns));
        cell.update(rings[std::size_t(first + place)]);
    }
}

}
