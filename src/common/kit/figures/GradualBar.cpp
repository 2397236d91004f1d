/*
 * Draws a progress bar from two gradient shapes, found again by name and redrawn at each init. The
 * fill may grow from nothing to its length.
 */
#include "common/kit/figures/GradualBar.h"

#include "display/Shape.h"

#include <cmath>

namespace {

constexpr double growSeconds = 0.5;

Ref<Shape> emptied(Container& bar, const char* name)
{
    Ref<Shape> shape = bar.find(name).as<Shape>();
    if (!shape) {
        shape = bar.add(make<Shape>());
        shape->name = name;
    }
    shape->clear();
    // Undoes the stretching that a width set from outside or by the tween may have left.
    shape->scale(1);
    return shape;
}

}

void GradualBar::init(int percent, double width, double height, bool animate, bool withBack, const std::vector<unsigned>& colors)
{
    // A tween still running would go on changing the width of the fill that is reused below.
    if (growing_)
        growing_->stop();
    if (withBack)
        emptied(*this, "BackShape")->gradient({0, 0, width, height}, {{0, 0x444547}, {0.5, 0x727272}});
    const Ref<Shape> fill = emptied(*this, "RebShape");
    // Cut to whole units: at width 85, 50 percent gives 42, and 1 percent gives 0, which takes the
    // fill away.
    const double filled = std::trunc(width * percent / 100);
    if (filled <= 0) {
        fill->leave();
        return;
    }
    const bool given = colors.size() > 1;
    fill->gradient({0, 0, filled, height}, {{0, given ? colors[0] : 0xb80000}, {0.7, given ? colors[1] : 0x840000}});
    if (!animate)
        return;
    fill->width(0);
    growing_ = Tween::to(fill, growSeconds, {.width = filled});
}
