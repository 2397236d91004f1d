/*
 * Narrows the overlap of two objects' bounds to the cells in whose middle both are hit, and counts
 * the objects as touching when such a cell exists.
 */
#include "common/util/HitUtil.h"

#include "display/Stage.h"

Rect HitUtil::intersectionRectangle(const DisplayObject& a, const DisplayObject& b)
{
    if (!a.stage() || !b.stage())
        return {};
    const Rect both = overlap(a.boundsIn(a.stage()), b.boundsIn(b.stage()));
    return both.empty() ? Rect {} : both;
}

Rect HitUtil::complexIntersectionRectangle(const DisplayObject& a, const DisplayObject& b, double accuracy)
{
    const Rect both = intersectionRectangle(a, b);
    const double step = 1 / accuracy;
    Rect drawn;
    for (int row = 0; row < int(both.height * accuracy); ++row)
        for (int column = 0; column < int(both.width * accuracy); ++column) {
            // With an accuracy of 2 a cell is 0.5 wide, so an overlap of 3 by 2 takes 6 times 4
            // looks; doubling the accuracy makes four times the work.
            const Rect cell {both.x + column * step, both.y + row * step, step, step};
            const Point middle {cell.x + step / 2, cell.y + step / 2};
            if (a.hit(middle) && b.hit(middle))
                drawn = around(drawn, cell);
        }
    return drawn;
}

bool HitUtil::complexHitTestObject(const DisplayObject& a, const DisplayObject& b, double accuracy)
{
    return !complexIntersectionRectangle(a, b, accuracy).empty();
}
