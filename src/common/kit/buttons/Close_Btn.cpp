#include "common/kit/buttons/Close_Btn.h"

#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"

namespace {

// Every kind of cross and door is called so.
bool onCross(const DisplayObject* object)
{
    for (; object; object = object->parent())
        for (const char* const word : {"close", "Close", "exit"})
            if (object->name.find(word) != std::string::npos)
                return true;
    return false;
}

}

void Close_Btn::passOverSecondTap(const Event& press)
{
    constexpr double reach = 40;
    static Listening clicks;
    if (!press.target->stage())
        return; // somebody has closed its window before
    clicks = press.target->stage()->onCapture(
        events::click, nullptr, [at = press.at, until = Clock::now() + Stage::doubleTapMilliseconds](Event& click) {
            if (onCross(click.target))
                return;
            if (Clock::now() < until && std::hypot(click.at.x - at.x, click.at.y - at.y) <= reach)
                click.stopAtOnce();
            clicks.remove();
        });
}

Close_Btn::Close_Btn(std::string_view art)
    : ui(add(art::make(art)))
{
    on(events::press, passOverSecondTap);
    ObjUtil::setButton(this);
    ObjUtil::sinkWhenPressed(*this, ui);
}

void Close_Btn::init(Hear callBack, double x, double y)
{
    place(x, y);
    pressed_ = callBack ? Listening(on(events::press, std::move(callBack))) : Listening();
}
