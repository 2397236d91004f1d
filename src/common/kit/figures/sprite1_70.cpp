/*
 * Builds the burst once, in the constructor: the added rays take place and opacity from isk1, then
 * differ in angle and size.
 */
#include "common/kit/figures/sprite1_70.h"

#include "common/util/ObjUtil.h"
#include "display/Art.h"

sprite1_70::sprite1_70()
    : Clip("sprite1_70")
{
    constexpr int rays = 49, sizes = 1000;
    const Ref<Clip> first = child<Clip>("isk1");
    for (int i = 2; i <= rays; ++i) {
        const Ref<Clip> ray = add(art::make("Source_Ray"));
        ray->name = "isk" + std::to_string(i);
        ray->place(first->x(), first->y());
        ray->alpha(first->alpha());
        ray->rotation(ObjUtil::getEvenRandomInt(0, 359));
        // In thousandths, from 0 to 0.999, so no added ray reaches its full drawn size.
        ray->scale(ObjUtil::getEvenRandomInt(0, sizes - 1) / double(sizes));
    }
    deaf = true;
}
