#include "common/kit/windows/Fleeting.h"

#include "common/util/ObjUtil.h"
#include "display/Stage.h"

void Fleeting::close()
{
    ObjUtil::closeMC(parent(), this);
}

void Fleeting::enteredStage()
{
    View::enteredStage();
    presses_ = stage()->onCapture(events::press, this, [this](Event& press) {
        if (!press.target->isInside(this) && !(opener.peek() && press.target->isInside(opener.peek())))
            close();
    });
}

void Fleeting::leftStage()
{
    presses_.remove();
    View::leftStage();
}

void Fleeting::keepOnScreen()
{
    constexpr double margin = 8;
    if (!stage())
        return;
    const Rect box = boundsIn(stage());
    const auto shift
        = [](double from, double to, double room) { return std::max(margin - from, std::min(0.0, room - margin - to)); };
    place(x() + shift(box.x, box.right(), stage()->stageWidth()), y() + shift(box.y, box.bottom(), stage()->stageHeight()));
}
