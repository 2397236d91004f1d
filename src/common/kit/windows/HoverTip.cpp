#include "common/kit/windows/HoverTip.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"

namespace {

// What a press has uncovered, at once or by its click, lies under the pointer without being meant. Nor is what has left.
bool notMeant(const DisplayObject& object)
{
    constexpr double still = 12;
    const Stage* const stage = object.stage();
    if (!stage)
        return true;
    const Point now = stage->pointerPlace(), press = stage->lastPress();
    return std::hypot(now.x - press.x, now.y - press.y) < still;
}

struct Hovering {
    Task open, close;
    bool shown = false;
    bool byPress = false; // a finger comes over the object and presses it at once: that press must not close the tip
    Listening elsewhere;

    void hide()
    {
        byPress = false;
        elsewhere.remove();
        if (std::exchange(shown, false))
            close();
    }

    void show(DisplayObject& object)
    {
        if (!object.stage())
            return;
        shown = true;
        open();
        elsewhere = object.stage()->onCapture(events::press, &object, [this, &object](Event& press) {
            if (!press.target->isInside(&object))
                hide();
        });
    }
};

}

void HoverTip::on(const Ref<DisplayObject>& object, Task open, Task close)
{
    const auto tip = std::make_shared<Hovering>();
    tip->open = std::move(open);
    tip->close = std::move(close);
    object->on(events::rollOver, [tip, object = object.get()] {
        if (!notMeant(*object))
            tip->show(*object);
    });
    object->on(events::press, [tip, object = object.get()] {
        if (std::exchange(tip->byPress, true))
            tip->hide();
        else
            tip->show(*object); // anew: any press closes the shared bubble
    });
    for (const events::Type type : {events::rollOut, events::removed})
        object->on(type, [tip] { tip->hide(); });
}

void HoverTip::on(const Ref<DisplayObject>& object, std::function<std::string()> html, double width)
{
    const auto bubble = std::make_shared<Weak<Common_Tip>>();
    const auto clock = std::make_shared<TimerId>();
    const auto close = [bubble, clock] {
        cancel(*clock);
        if (const Ref<Common_Tip> shown = std::exchange(*bubble, {}).lock())
            shown->removeTips();
    };
    const auto open = [=, html = std::move(html), object = object.get()] {
        const std::string text = html();
        if (text.empty())
            return;
        *bubble = CommonUIGet::getTips(width, 30, text);
        cancel(*clock);
        *clock = every(1000, object, [html, close] {
            if (html().empty())
                close();
        });
    };
    on(object, open, close);
}

void HoverTip::whileOver(DisplayObject& button, const std::string& name, const std::string& html, double width)
{
    button.on(events::rollOver, [=, &button] {
        if (!notMeant(button))
            CommonUIGet::getTips(width, 30, html)->name = name;
    });
    for (const events::Type end : {events::rollOut, events::click, events::removed})
        button.on(end, [name] { ObjUtil::closeMC(Global::main, name, false); });
}
