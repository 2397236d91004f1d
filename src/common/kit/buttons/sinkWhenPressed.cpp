#include "common/kit/buttons/sinkWhenPressed.h"

namespace {
constexpr double depth = 2;
}

void sinkWhenPressed(DisplayObject& button, const Ref<DisplayObject>& face)
{
    const double top = face->y();
    button.on(events::press, [face = face.get(), top] { face->y(top + depth); });
    // A button that leaves the stage under the finger comes back up as well.
    for (const events::Type type : {events::release, events::rollOut, events::removed})
        button.on(type, [face = face.get(), top] { face->y(top); });
}
