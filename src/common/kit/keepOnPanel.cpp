#include "common/kit/keepOnPanel.h"

#include "common/Global.h"

void keepOnPanel(const Ref<DisplayObject>& object)
{
    const Rect box = object->bounds();
    const double right = std::min(0.0, Global::mainWidth - box.right());
    object->x(object->x() + std::max(right, -box.x));
    object->y(object->y() + std::max(0.0, -box.y));
}
