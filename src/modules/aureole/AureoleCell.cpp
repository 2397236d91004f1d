#include "modules/aureole/AureoleCell.h"

#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"

namespace aureole {

AureoleCell::AureoleCell(Role role)
    : View(role == inBag || role == onPlayer ? "AureoleGridCell" : "AureoleBarCell", "Aureole")
    , role(role)
{
    name = inBar() ? "picked" : "ring";
    part("light")->visible(false);
    part("badge")->visible(false);
    ObjUtil::setButton(this);
}

void AureoleCell::update(const Ref<RingData>& ring)
{
    data = ring;
    resetUI();
}

void AureoleCell::resetUI()
{
    const PlayerRingData& ring = *data->record;
    part("badge")->visible(true);
    write("badge/level", ring.ringGrade);
    if (!inBar())
        part("light")->visible(data->selected);
    if (std::exchange(drawn_, ring.ringId) == ring.ringId)
        return;
    const Rect room = part("picture")->bounds();
    ImageUtil::loadRing(
        ring.ringId, {.parent = this, .at = room, .index = indexOf(part("picture").get()), .level = ring.ringGrade});
    if (!inBar())
        writeInColor(*this, "ringName", data->kind->ringName, data->color());
}

}
