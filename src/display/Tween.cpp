#include "display/Tween.h"

#include "display/Animator.h"

#include <cmath>

double eased(Ease ease, double t)
{
    const auto bounce = [](double u) {
        if (u < 1 / 2.75)
            return 7.5625 * u * u;
        if (u < 2 / 2.75)
            return 7.5625 * (u - 1.5 / 2.75) * (u - 1.5 / 2.75) + 0.75;
        if (u < 2.5 / 2.75)
            return 7.5625 * (u - 2.25 / 2.75) * (u - 2.25 / 2.75) + 0.9375;
        return 7.5625 * (u - 2.625 / 2.75) * (u - 2.625 / 2.75) + 0.984375;
    };
    constexpr double overshoot = 1.70158;
    // clang-format off
    switch (ease) {
    case Ease::linear: return t;
    case Ease::standard:
    case Ease::quadOut: return t * (2 - t);
    case Ease::quadIn: return t * t;
    case Ease::quadInOut: return t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t);
    case Ease::sineIn: return 1 - std::cos(t * M_PI / 2);
    case Ease::sineOut: return std::sin(t * M_PI / 2);
    case Ease::sineInOut: return (1 - std::cos(t * M_PI)) / 2;
    case Ease::backIn: return t * t * ((overshoot + 1) * t - overshoot);
    case Ease::backOut: return 1 + (t - 1) * (t - 1) * ((overshoot + 1) * (t - 1) + overshoot);
    case Ease::bounceOut: return bounce(t);
    }
    // clang-format on
    return t;
}

Ref<Tween> Tween::to(const Ref<DisplayObject>& object, double seconds, const Goal& goal, Ease ease, Callback end)
{
    struct Way {
        void (*set)(DisplayObject&, double);
        double from, to;
    };
    std::vector<Way> ways;
    const auto way = [&](const std::optional<double>& to, double from, void (*set)(DisplayObject&, double)) {
        if (to)
            ways.push_back({set, from, *to});
    };
    way(goal.x, object->x(), [](DisplayObject& o, double v) { o.x(v); });
    way(goal.y, object->y(), [](DisplayObject& o, double v) { o.y(v); });
    way(goal.width, object->width(), [](DisplayObject& o, double v) { o.width(v); });
    way(goal.height, object->height(), [](DisplayObject& o, double v) { o.height(v); });
    way(goal.scaleX, object->scaleX(), [](DisplayObject& o, double v) { o.scaleX(v); });
    way(goal.scaleY, object->scaleY(), [](DisplayObject& o, double v) { o.scaleY(v); });
    way(goal.rotation, object->rotation(), [](DisplayObject& o, double v) { o.rotation(v); });
    way(goal.alpha, object->alpha(), [](DisplayObject& o, double v) { o.alpha(v); });
    const std::optional<Rect> clipTo = goal.clipRect;
    const Rect clipFrom = object->clipRect().value_or(object->extent());

    const auto between = [](double from, double to, double part) { return part == 1 ? to : from + (to - from) * part; };
    const Ref<Tween> tween = Ref<Tween>::adopt(new Tween);
    tween->ease_ = ease;
    tween->end_ = std::move(end);
    tween->move_ = [=, watched = Weak<DisplayObject>(object)](double part) {
        const Ref<DisplayObject> moved = watched.lock();
        if (!moved)
            return;
        for (const Way& one : ways)
            one.set(*moved, between(one.from, one.to, part));
        if (clipTo)
            moved->clipRect(Rect {between(clipFrom.x, clipTo->x, part), between(clipFrom.y, clipTo->y, part),
                between(clipFrom.width, clipTo->width, part), between(clipFrom.height, clipTo->height, part)});
    };
    Animator::start(tween, seconds);
    return tween;
}

Ref<Tween> Tween::number(
    const Counted* owner, double from, double to, double seconds, std::function<void(double)> step, Ease ease, Task end)
{
    const Ref<Tween> tween = Ref<Tween>::adopt(new Tween);
    tween->ease_ = ease;
    tween->end_ = {owner, std::move(end)};
    tween->move_ = [=, self = tween.get(), watched = Weak<const Counted>(owner), step = std::move(step)](double part) {
        const Ref<const Counted> alive = watched.lock();
        if (owner && !alive)
            return self->stop();
        step(part == 1 ? to : from + (to - from) * part);
    };
    Animator::start(tween, seconds);
    return tween;
}

void Tween::show(double part)
{
    const auto move = move_;
    if (move)
        move(part >= 1 ? 1 : eased(ease_, std::max(0.0, part)));
    const Task step = onStep; // it may stop the animation too
    if (step && running_)
        step();
}

void Tween::finish()
{
    if (!running_)
        return;
    const Ref<Tween> alive(this);
    show(1);
    if (!running_)
        return; // its own step stopped it
    const Callback end = std::move(end_);
    stop();
    end();
}

void Tween::stop()
{
    running_ = false;
    // Lets go of what it moved and of who heard of it.
    move_ = nullptr;
    onStep = nullptr;
    end_ = {};
}

void Tween::stopUntilLogin()
{
    Animator::stopAll();
}
