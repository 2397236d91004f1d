#include "modules/pk/WpGameProgressMc.h"

#include "common/Global.h"
#include "common/kit/windows/HoverTip.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "platform/Text.h"

#include <bit>

namespace pk {

WpGameProgressMc::WpGameProgressMc(const PKMainData& match)
    : View("Pk_WpGameProgressMc", "Pk")
{
    constexpr double firstX = 16, lastX = 236, pointY = 15, fingerRoom = 56;
    name = "wpGamePro";
    const unsigned size = unsigned(*match.groupPkMax);
    if (size < 4 || size > 1024 || !std::has_single_bit(size))
        return;
    const int stages = std::countr_zero(size), current = match.groupPkRound;
    const double apart = (lastX - firstX) / (stages - 1), room = std::min(apart, fingerRoom);
    for (int stage = 1; stage <= stages; ++stage) {
        const Ref<Clip> point = add(art::make(stage == current ? "RebPoint" : "BluePoint"));
        point->name = "stage" + std::to_string(stage);
        point->place(std::round(firstX + (stage - 1) * apart), pointY);
        if (stage < current)
            point->filters({StateUtil::grayFilter});
        if (stage == current) {
            const Ref<Clip> arrow = add(art::make("WpArrow"));
            arrow->place(point->x() + (point->width() - arrow->width()) / 2, 2);
            arrow->deaf = true;
        }
        const Ref<Shape> around = make<Shape>();
        around->rect({(point->width() - room) / 2, -pointY, room, fingerRoom}, {0, 0});
        point->insert(around, 0);
        const std::string said = w("wpTipInfo", Global::word("num" + std::to_string(stage)), text::escaped(*match.groupPkName),
            ObjUtil::swapColor(size >> (stage - 1), "#ff0000"));
        HoverTip::on(
            point, [said] { return said; }, 240);
    }
}

}
