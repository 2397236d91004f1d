#include "display/Drag.h"

#include "display/Stage.h"

namespace {

struct Carrying {
    Weak<DisplayObject> object;
    Drag::Ends ends;
    Point stays; // so much of it stays on the screen
    bool held = false;
    Point grabbed; // the finger, from the corner of the object's bounds
    Listening move, release;

    void follow(Point finger) const
    {
        const Ref<DisplayObject> carried = object.lock();
        if (!carried || !carried->stage())
            return;
        const Stage& stage = *carried->stage();
        const Rect box = carried->boundsIn(&stage);
        const double width = std::min(box.width, stays.x), height = std::min(box.height, stays.y);
        const double x = std::clamp(finger.x - grabbed.x, width - box.width, std::max(0.0, stage.stageWidth() - width));
        const double y = std::clamp(finger.y - grabbed.y, 0.0, std::max(0.0, stage.stageHeight() - height));
        const Point from = carried->parent()->fromStage({box.x, box.y}), to = carried->parent()->fromStage({x, y});
        carried->place(carried->x() + to.x - from.x, carried->y() + to.y - from.y);
    }

    void drop()
    {
        move.remove();
        release.remove();
        if (std::exchange(held, false) && ends.ended)
            ends.ended();
    }
};

}

void Drag::by(const Ref<DisplayObject>& handle, const Ref<DisplayObject>& object, Ends ends, Point stays)
{
    const auto carrying = std::make_shared<Carrying>();
    carrying->object = object;
    carrying->ends = std::move(ends);
    carrying->stays = stays;
    handle->on(events::removed, [carrying] { carrying->drop(); });
    handle->on(events::press, [carrying, handle = handle.get()](Event& press) {
        const Ref<DisplayObject> carried = carrying->object.lock();
        Stage* const stage = handle->stage();
        if (!carried || !stage)
            return;
        const Rect box = carried->boundsIn(stage);
        carrying->held = true;
        carrying->grabbed = {press.at.x - box.x, press.at.y - box.y};
        carrying->move = stage->onCapture(events::move, handle, [now = carrying.get()](Event& move) { now->follow(move.at); });
        carrying->release = stage->onCapture(events::release, handle, [now = carrying.get()] { now->drop(); });
        if (carrying->ends.began)
            carrying->ends.began();
    });
}
