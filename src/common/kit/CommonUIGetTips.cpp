#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/kit/windows/HoverTip.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"

Ref<Common_Tip> CommonUIGet::getTips(double width, double height, const std::string& html, const TipOptions& options)
{
    return Common_Tip::getInstance(width, height, html, options.font, options.color, options.size, options.leading, options.show);
}

Ref<Container> CommonUIGet::getTipsBg(double width, double height, bool firstStyle, double x, double y, const Close& close)
{
    const Ref<Clip> ground = art::make(firstStyle ? "Source_Common_Tip" : "Source_Common_Tip2");
    ground->size(width, height);
    if (!close.given()) {
        ground->place(x, y);
        return ground;
    }
    const Ref<Container> holder = make<Container>();
    holder->add(ground);
    const Ref<Clip> cross = holder->add(art::make("Source_closeX"));
    cross->place(width - cross->width() - 10, 10);
    ObjUtil::setButton(cross);
    if (close.act)
        cross->on(events::press, close.act);
    else
        cross->on(events::click, [object = close.object] {
            if (const auto closed = object.lock())
                closed->leave();
        });
    holder->place(x, y);
    return holder;
}

void CommonUIGet::setTips(const Ref<DisplayObject>& object, const std::string& html, double width)
{
    const auto holder = std::make_shared<Weak<Container>>(); // the object may have left it when its bubble goes
    const auto open = [object = object.get(), holder, html, width] {
        if (!object->parent())
            return;
        const Ref<Common_Tip> tip = getTips(width, 30, html);
        tip->name = "tips";
        tip->place(object->x() - tip->width() / 2, object->y() + object->height());
        object->parent()->add(tip);
        *holder = Ref(object->parent());
    };
    HoverTip::on(object, open, [holder] { ObjUtil::closeMC(holder->lock(), "tips", false); });
}

void CommonUIGet::setTipsPos(const Ref<DisplayObject>& object, bool add, bool closeItself, Task close)
{
    const Point finger = Global::main->pointer();
    const bool onTheRight = finger.x > Global::mainWidth >> 1;
    object->place(onTheRight ? finger.x - object->width() - Global::finger : finger.x + Global::finger,
        std::min(finger.y, Global::mainHeight - object->height()));
    if (add)
        Global::main->add(object);
    if (closeItself)
        autoClose(object, std::move(close));
}

void CommonUIGet::autoClose(const Ref<DisplayObject>& object, Task close)
{
    const auto pressed = [object = object.get(), close = std::move(close)](Event& event) {
        if (!event.target->isInside(object))
            close ? close() : object->leave();
    };
    const Listener presses = Global::stage->on(events::press, object.get(), pressed);
    const auto leaving = std::make_shared<Listener>();
    *leaving = object->on(events::removed, [presses = Listener(presses), leaving]() mutable {
        presses.remove();
        leaving->remove();
    });
}
