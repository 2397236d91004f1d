#include "common/base/RowMC.h"

void RowMC::setBack(const Ref<Clip>& highlight, double x, double y, double width, double height)
{
    if (!highlight)
        return;
    if (!onBack) {
        on(events::rollOver, [this] { onBack->visible(true); });
        on(events::rollOut, [this] { onBack->visible(false); });
    }
    onBack = highlight;
    if (x != keep)
        onBack->x(x);
    if (y != keep)
        onBack->y(y);
    if (width != 0)
        onBack->width(width);
    if (height != 0)
        onBack->height(height);
    onBack->stop();
    onBack->visible(false);
    insert(onBack, 0);
}
