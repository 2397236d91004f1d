#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "display/Shape.h"

// --- Backs ----------------------------------------------------------------------------------------------------------

Ref<DisplayObject> CommonUIGet::getNewModePic(unsigned color, double alpha)
{
    const Ref<Shape> picture = make<Shape>();
    picture->rect({0, 0, double(Global::mobileW), double(Global::mobileH)}, color);
    picture->alpha(alpha);
    return picture;
}

// --- Texts ----------------------------------------------------------------------------------------------------------

Ref<TextField> CommonUIGet::getText(const std::string& text, double w, double h, double x, double y, bool multiline, const std::string& align)
{
    const Ref<TextField> field = make<TextField>();
    field->deaf = true;
    field->format(setTextFormat(nullptr, "", "#ffffff", 0, -1, true, align));
    field->multiline(multiline);
    field->wraps(multiline);
    field->place(x, y);
    if (w != 0)
        field->width(w);
    field->text(text);
    if (h != 0)
        field->height(h);
    else if (!multiline)
        field->height(std::ceil(field->textHeight()) + 4);
    return field;
}
