#include "common/kit/buttons/CheckBox_Btn.h"

#include "common/util/ObjUtil.h"
#include "display/Art.h"

CheckBox_Btn::CheckBox_Btn(std::string_view art)
    : ui(add(art::make(art)))
    , hook(ui->child<DisplayObject>("hook"))
{
    ObjUtil::setButton(this);
    ObjUtil::sinkWhenPressed(*this, ui);
}

void CheckBox_Btn::init(int state, Hear handler, double x, double y)
{
    hook->visible(state != 0);
    if (handler)
        on(events::click, std::move(handler));
    if (x != keep && y != keep)
        place(x, y);
}
