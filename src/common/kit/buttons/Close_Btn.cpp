#include "common/kit/buttons/Close_Btn.h"

#include "common/util/ObjUtil.h"
#include "display/Art.h"

Close_Btn::Close_Btn(std::string_view art)
    : ui(add(art::make(art)))
{
    ObjUtil::setButton(this);
    ObjUtil::sinkWhenPressed(*this, ui);
}

void Close_Btn::init(Hear callBack, double x, double y)
{
    place(x, y);
    pressed_ = callBack ? Listening(on(events::press, std::move(callBack))) : Listening();
}
