#include "modules/aureole/SelectedAureole.h"

#include "common/kit/lists/TouchScrollPane.h"

namespace aureole {

namespace {

constexpr double slotPitch = 75, firstSlot = 5, baseScale = 1.2, cellSize = 49, barHeight = 65;
constexpr double flightSeconds = 0.5;
constexpr int lastSlotInView = 8, drawnAtOnce = 30;

Point placeOfSlot(int slot)
{
    return {firstSlot + slotPitch * slot, (barHeight - cellSize * (slot == 0 ? baseScale : 1)) / 2};
}

}

SelectedAureole::SelectedAureole()
    : View("AureoleBar", "Aureole")
    , pane_(add(TouchScrollPane::acrossOver(*part("scrollTxt"))))
{
    name = "bar";
    write("hint", w("barHint"));
    pane_->source(cells_);
    pane_->on(events::press, [this] { // a drag may bring those into view that have no picture yet
        for (const Ref<AureoleCell>& cell : aurs)
            cell->resetUI();
    });
    layOut();
}

SelectedAureole::~SelectedAureole() = default;

Ref<RingData> SelectedAureole::worn() const
{
    for (const Flight& flight : flights_)
        if (flight.cell->role == AureoleCell::pickedFromPlayer)
            return flight.cell->data;
    return !aurs.empty() && aurs.first()->role == AureoleCell::pickedFromPlayer ? aurs.first()->data : nullptr;
}

// --- In -------------------------------------------------------------------------------------------------------------

Ref<AureoleCell> SelectedAureole::cellFor(const Ref<RingData>& ring)
{
    const Ref<AureoleCell> cell = make<AureoleCell>(ring->wearer() ? AureoleCell::pickedFromPlayer : AureoleCell::pickedFromBag);
    cell->data = ring;
    cell->on(events::click, this, [this, cell = cell.get()] { onTap(cell); });
    ring->selected = true;
    return cell;
}

void SelectedAureole::fly(const Ref<RingData>& ring, Point fromOnStage)
{
    const Ref<AureoleCell> cell = add(cellFor(ring));
    cell->resetUI();
    cell->deaf = true;
    const Point from = fromStage(fromOnStage), to = placeOfSlot(ring->wearer() ? 0 : std::min(rlen(), lastSlotInView));
    cell->place(from.x + 10, from.y + 10);
    flights_.push_back({cell,
        Tween::to(cell, flightSeconds, {.x = pane_->x() + to.x, .y = pane_->y() + to.y}, Ease::backIn,
            {this, [this, cell = cell.get()] { arrive(cell); }})});
}

void SelectedAureole::land()
{
    for (const Flight& flight : std::vector(flights_))
        flight.tween->finish();
}

void SelectedAureole::arrive(const AureoleCell* cell)
{
    const auto flight = std::ranges::find_if(flights_, [cell](const Flight& one) { return one.cell.get() == cell; });
    enter(flight->cell);
    flights_.erase(flight);
    const auto rank = [](const AureoleCell& one) {
        return std::tuple(one.role != AureoleCell::pickedFromPlayer, -one.data->color(), one.index);
    };
    aurs.sort([&](const Ref<AureoleCell>& a, const Ref<AureoleCell>& b) { return rank(*a) < rank(*b); });
    layOut();
}

void SelectedAureole::append(const Rings& rings)
{
    for (int i = 0; i < rings.count(); ++i) {
        enter(cellFor(rings[std::size_t(i)]));
        if (i < drawnAtOnce)
            aurs.last()->resetUI();
    }
    layOut();
}

void SelectedAureole::enter(const Ref<AureoleCell>& cell)
{
    cell->index = count_++;
    cell->deaf = false;
    aurs.push(cells_->add(cell));
}

void SelectedAureole::layOut()
{
    for (int slot = 0; slot < aurs.count(); ++slot) {
        AureoleCell& cell = *aurs[std::size_t(slot)];
        cell.scale(slot == 0 ? baseScale : 1);
        cell.place(placeOfSlot(slot).x, placeOfSlot(slot).y);
        if (slot <= lastSlotInView)
            cell.resetUI();
    }
    if (aurs.empty())
        count_ = 0;
    part("hint")->visible(aurs.empty());
    part("circle")->visible(!aurs.empty());
    pane_->update(aurs.count() <= lastSlotInView);
}

// --- Out ------------------------------------------------------------------------------------------------------------

Ref<AureoleCell> SelectedAureole::takeOut(const Ref<RingData>& ring)
{
    Ref<AureoleCell> cell = aurs.find([&](const Ref<AureoleCell>& one) { return one->data == ring; });
    aurs.remove(cell);
    const auto flight = std::ranges::find_if(flights_, [&](const Flight& one) { return one.cell->data == ring; });
    if (flight != flights_.end()) {
        cell = flight->cell;
        flight->tween->stop();
        flights_.erase(flight);
    }
    if (!cell)
        return nullptr;
    ring->selected = false;
    hideLight();
    const Point at = cell->onStage({});
    cell->leave();
    cell->place(at.x, at.y);
    layOut();
    return cell;
}

void SelectedAureole::empty()
{
    land();
    for (const Ref<AureoleCell>& cell : aurs)
        cell->data->selected = false;
    aurs.clear();
    cells_->clear();
    layOut();
}

// --- The light ------------------------------------------------------------------------------------------------------

bool SelectedAureole::tapAgain(const Ref<AureoleCell>& cell)
{
    hideLight();
    cell->part("light")->visible(true);
    return std::exchange(tapped_, cell).lock() == cell;
}

void SelectedAureole::hideLight()
{
    if (const Ref<AureoleCell> lit = tapped_.lock())
        lit->part("light")->visible(false);
}

void SelectedAureole::forgetTaps()
{
    hideLight();
    tapped_ = {};
}

}
