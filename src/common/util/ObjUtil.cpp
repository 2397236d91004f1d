#include "common/util/ObjUtil.h"

#include "common/Global.h"
#include "display/Art.h"
#include "display/Stage.h"
#include "framework/Facade.h"

#include <cmath>

namespace {

struct Size {
    double width, height;
};

void windowSound()
{
    if (Global::facade)
        Global::facade->sendNotification("playPartSound", 1);
}

Size sizeOf(const Ref<DisplayObject>& object)
{
    return {object->width(), object->height()};
}

Size panel()
{
    return {double(Global::mainWidth), double(Global::mainHeight)};
}

// What was asked for; the object's own size in whole pixels where nothing was.
Size wanted(const Ref<DisplayObject>& object, double width, double height)
{
    return {width < 1 ? std::trunc(object->width()) : width, height < 1 ? std::trunc(object->height()) : height};
}

void centre(const Ref<DisplayObject>& object, const Ref<Container>& container, Size size)
{
    const Size room = container == Global::main ? panel() : sizeOf(container);
    object->place(std::floor(std::trunc(room.width - size.width) / 2), std::floor(std::trunc(room.height - size.height) / 2));
}

void put(const Ref<Container>& container, const Ref<DisplayObject>& object, int index)
{
    container->insert(object, index == 0 ? container->count() : index);
}

void addCentred(
    const Ref<Container>& container, const Ref<DisplayObject>& object, Size room, Size size, double offsetX, double offsetY)
{
    object->place((room.width - size.width) / 2 + offsetX, (room.height - size.height) / 2 + offsetY);
    container->add(object);
}

void run(const Task& task)
{
    if (task)
        task();
}

}

// --- Panels -------------------------------------------------------------------------------------------------------

void ObjUtil::addMC(const Ref<Container>& container, const Ref<DisplayObject>& object, const AddOptions& options)
{
    if (object->parent() == container.get()) {
        container->add(object);
        return;
    }
    put(container, object, options.index);
    run(options.callback);
    if (options.sound)
        windowSound();
    if (options.centre)
        centre(object, container, wanted(object, options.width, options.height));
    else if (options.x != AddOptions::keep && options.y != AddOptions::keep)
        object->place(options.x, options.y);
}

void ObjUtil::closeMC(const Ref<Container>&, const Ref<DisplayObject>& object, bool sound, Task callback)
{
    if (!object || !object->parent())
        return;
    if (sound)
        windowSound();
    object->leave();
    run(callback);
}

void ObjUtil::closeMC(const Ref<Container>& container, const std::string& name, bool sound, Task callback)
{
    if (container)
        closeMC(container, container->find(name), sound, std::move(callback));
}

void ObjUtil::addCenterMc(
    const Ref<Container>& container, const Ref<DisplayObject>& object, double width, double height, int index, Task callback)
{
    centre(object, container, wanted(object, width, height));
    if (object->parent() == container.get()) {
        container->add(object);
        return;
    }
    put(container, object, index);
    windowSound();
    run(callback);
}

void ObjUtil::addStageCenter(const Ref<DisplayObject>& object, double width, double height, double offsetX, double offsetY)
{
    addCentred(Global::stage, object, {double(Global::mobileW), double(Global::mobileH)}, wanted(object, width, height), offsetX,
        offsetY);
}

void ObjUtil::addMainCenter(const Ref<DisplayObject>& object, double width, double height, double offsetX, double offsetY)
{
    addMainCenter2(Global::main, object, width, height, offsetX, offsetY);
}

void ObjUtil::addEngineCenter(const Ref<DisplayObject>& object, double width, double height, double offsetX, double offsetY)
{
    addCentred(Global::engine, object, {double(Global::screeWidth), double(Global::screeHeight)}, wanted(object, width, height),
        offsetX, offsetY);
}

void ObjUtil::addMainCenter2(const Ref<Container>& container, const Ref<DisplayObject>& object, double width, double height,
    double offsetX, double offsetY)
{
    addCentred(container, object, panel(), wanted(object, width, height), offsetX, offsetY);
}

void ObjUtil::setMiddlePos(
    const std::vector<Ref<DisplayObject>>& items, const Ref<Container>& container, const Ref<DisplayObject>& frame)
{
    if (items.empty())
        return;
    const Ref<DisplayObject> room = frame ? frame : Ref<DisplayObject>(container);
    const double left = room->x(), top = room->y();
    const Size size = sizeOf(room);
    double total = 0;
    for (const Ref<DisplayObject>& item : items)
        total += std::trunc(item->width());
    const double gap = std::trunc((size.width - total) / double(items.size() + 1));
    double x = items.size() == 1 ? (size.width - items[0]->width()) / 2 : gap;
    for (const Ref<DisplayObject>& item : items) {
        item->place(left + x, top + (size.height - item->height()) / 2);
        x += std::trunc(item->width() + gap);
        if (container)
            container->add(item);
    }
}

void ObjUtil::keepOnPanel(const Ref<DisplayObject>& object)
{
    const Rect box = object->bounds();
    const double right = std::min(0.0, Global::mainWidth - box.right());
    object->x(object->x() + std::max(right, -box.x));
    object->y(object->y() + std::max(0.0, -box.y));
}

// --- Buttons ------------------------------------------------------------------------------------------------------

void ObjUtil::setButton(const Ref<DisplayObject>& container)
{
    container->button = true;
    if (const Ref<Container> whole = container.as<Container>())
        whole->childrenDeaf = true;
}

void ObjUtil::sinkWhenPressed(DisplayObject& button, const Ref<DisplayObject>& face)
{
    constexpr double depth = 2;
    const double top = face->y();
    button.on(events::press, [face = face.get(), top] { face->y(top + depth); });
    // A button that leaves the stage under the finger comes back up as well.
    for (const events::Type type : {events::release, events::rollOut, events::removed})
        button.on(type, [face = face.get(), top] { face->y(top); });
}

void ObjUtil::lightUnderPointer(DisplayObject& button, DisplayObject& light)
{
    light.visible(false);
    button.on(events::rollOver, [&light] { light.visible(true); });
    button.on(events::rollOut, [&light] { light.visible(false); });
}

Ref<Clip> ObjUtil::partButton(const Ref<Clip>& part, Task act)
{
    setButton(part);
    if (const Ref<DisplayObject> face = part->find("face"))
        sinkWhenPressed(*part, face);
    if (act)
        part->on(events::click, std::move(act));
    return part;
}

// --- Animations ---------------------------------------------------------------------------------------------------

namespace {

Callback thenLeaving(const Weak<DisplayObject>& object, bool leaves, Callback then)
{
    return Callback(nullptr, [=] {
        if (const Ref<DisplayObject> shown = object.lock(); shown && leaves)
            shown->leave();
        then();
    });
}

}

Ref<Tween> ObjUtil::expandMC(
    const Ref<Container>& container, const Ref<DisplayObject>& clip, int mode, double x, double y, Callback callback)
{
    const bool unfolds = mode == 0;
    const double height = clip->height();
    if (x != -1 || y != -1)
        clip->place(x, y);
    if (unfolds) {
        clip->height(0);
        container->add(clip);
    }
    return Tween::to(
        clip, 0.2, {.height = unfolds ? height : 0}, Ease::backOut, thenLeaving(clip, !unfolds, std::move(callback)));
}

Ref<Tween> ObjUtil::hideMC(const Ref<DisplayObject>& object, double seconds, Callback callback, double alpha, int keepIt)
{
    return Tween::to(object, seconds, {.alpha = alpha}, Ease::standard, thenLeaving(object, keepIt == 0, std::move(callback)));
}

Ref<ObjUtil::Blink> ObjUtil::hideOrShowMc(const Ref<DisplayObject>& object, double seconds, double firstAlpha, double secondAlpha)
{
    if (!object)
        return nullptr;
    const Ref<Blink> blink = make<Blink>();
    blink->fade(object, seconds, secondAlpha, firstAlpha);
    return blink;
}

namespace {

// Each step has the whole screen drawn anew, so there are few, and none while a window lies over it.
void pulse(DisplayObject& object, double alpha)
{
    constexpr double steps = 15;
    const double next = std::round(alpha * steps) / steps;
    if (next == object.alpha())
        return;
    if (Stage* const stage = object.stage()) {
        const Rect box = object.boundsIn(stage);
        const DisplayObject& above = stage->liesAt({box.x + box.width / 2, box.y + box.height / 2});
        if (!above.isInside(object.parent()) && !object.isInside(&above))
            return;
    }
    object.alpha(next);
}

}

// It only watches the object: a blink that nobody stops ends with it.
void ObjUtil::Blink::fade(const Weak<DisplayObject>& object, double seconds, double to, double then)
{
    const Ref<DisplayObject> now = object.lock();
    if (!now || seconds <= 0)
        return;
    leg_ = Tween::number(
        now.get(), now->alpha(), to, seconds, [shown = now.get()](double alpha) { pulse(*shown, alpha); }, Ease::sineInOut,
        [blink = Ref<Blink>(this), object, seconds, to, then] { blink->fade(object, seconds, then, to); });
}

void ObjUtil::Blink::stop()
{
    if (leg_)
        leg_->stop();
    leg_ = nullptr;
}

void ObjUtil::addLight(const Ref<DisplayObject>& object, double seconds, const std::string& color, double width, double height)
{
    if (!object || !object->parent())
        return;
    constexpr double margin = 5;
    const Ref<Clip> light = art::make(color == "0xff0000" || color == "#ff0000" ? "Light_red" : "Light_red_border");
    light->deaf = true;
    light->place(object->x() - margin, object->y() - margin);
    light->size((width == 0 ? object->width() : width) + 2 * margin, (height == 0 ? object->height() : height) + 2 * margin);
    light->alpha(0);
    object->parent()->add(light);
    Tween::to(light, seconds, {.alpha = 1}, Ease::bounceOut, thenLeaving(light, true, {}));
}

Ref<Tween> ObjUtil::scollEffect(const Ref<DisplayObject>& panel, const Ref<Container>& container, int side, double startX,
    double startY, double targetX, double targetY, double seconds, Callback callback)
{
    constexpr int fromBelow = 1;
    if (container)
        container->add(panel);
    const Ref<Container> room = panel->parent();
    if (side == fromBelow && startX == -1 && startY == -1)
        panel->place(std::trunc((room->width() - panel->width()) / 2), room->height() - panel->height());
    if (targetX == -1 && targetY == -1) {
        targetX = std::trunc((room->width() - panel->width()) / 2);
        targetY = std::trunc((room->height() - panel->height()) / 2);
    }
    return Tween::to(panel, seconds, {.x = targetX, .y = targetY}, Ease::standard, std::move(callback));
}
