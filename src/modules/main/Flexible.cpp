#include "modules/main/Flexible.h"

namespace hub {

Flexible::Flexible(Ref<DisplayObject> handle)
    : switchDis(add(std::move(handle)))
{
    switchDis->on(events::click, this, [this] { switchCtrol(); });
}

void Flexible::set(Side side, const Ref<DisplayObject>& panel)
{
    remove(std::exchange(panels_[side], panel).get());
    add(panel);
    reveal(open_);
}

void Flexible::startOpen()
{
    open_ = true;
    reveal(1);
}

void Flexible::slide(bool open)
{
    if (std::exchange(sliding_, true))
        return;
    const double from = std::exchange(open_, open);
    Tween::number(
        this, from, open, duration, [this](double share) { reveal(share); }, open ? easeOpen : easeClose,
        [this] { sliding_ = false; });
    if (onChange)
        onChange();
}

void Flexible::reveal(double share)
{
    for (const Side side : {right, left, down, up}) {
        const Ref<DisplayObject>& panel = panels_[side];
        if (!panel)
            continue;
        const double w = panel->extent().width, h = panel->extent().height;
        const double middleX = std::trunc((switchDis->width() - w) / 2), middleY = std::trunc((switchDis->height() - h) / 2);
        const std::pair<Point, Rect> ways[] = {
            {{switchDis->width() + gap, middleY}, {w * (1 - share), 0, w, h}},
            {{-w * share - gap, middleY}, {0, 0, w * share, h}},
            {{middleX, switchDis->height() + gap}, {0, h * (1 - share), w, h}},
            {{middleX, -h * share - gap}, {0, 0, w, h * share}},
        };
        const auto& [at, window] = ways[side];
        panel->place(at.x, at.y);
        panel->clipRect(window);
        panel->visible(share > 0);
    }
}

}
