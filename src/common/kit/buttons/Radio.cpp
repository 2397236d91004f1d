#include "common/kit/buttons/Radio.h"

#include "common/util/ObjUtil.h"
#include "display/Art.h"

Radio::Radio(const std::string& label, Value value, const std::string& color, double width)
    : u(add(art::make("Source_Radio")))
    , key(label)
    , val(std::move(value))
    , check(u->child<DisplayObject>("pick"))
{
    const auto txt = u->child<TextField>("txt");
    txt->html(ObjUtil::swapColor(label, color));
    txt->width(width == 0 ? std::ceil(txt->textWidth()) + 5 : width);
    check->visible(false);
    ObjUtil::setButton(this);
    ObjUtil::sinkWhenPressed(*this, u);
    on(events::click, [this] { check->visible(true); });
}
