#pragma once

#include "display/Stage.h"

// A finger finds the middle of the button: its panel is the one that shows, and no window lies over it.
inline bool inReach(const DisplayObject& button)
{
    Stage* const stage = button.stage();
    const Rect place = button.boundsIn(stage);
    return stage && stage->liesAt({place.x + place.width / 2, place.y + place.height / 2}).isInside(&button);
}
