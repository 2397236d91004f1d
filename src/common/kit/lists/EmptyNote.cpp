#include "common/kit/lists/EmptyNote.h"

#include <cmath>

EmptyNote::EmptyNote(const std::string& text, double widest)
    : View("Source_EmptyNote")
{
    constexpr double behindLine = 18, slack = 6;
    name = "emptyNote";
    deaf = childrenDeaf = true;
    const Ref<TextField> line = part<TextField>("txt");
    line->width(widest - line->x() - behindLine);
    line->fit(text);
    line->width(std::min(line->width(), std::ceil(line->textWidth()) + slack));
    part("ground")->width(line->bounds().right() + behindLine);
}
