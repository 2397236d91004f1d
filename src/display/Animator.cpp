#include "display/Animator.h"

namespace {

std::vector<Ref<Tween>>& running()
{
    static auto* running = new std::vector<Ref<Tween>>;
    return *running;
}

constexpr double pictureMilliseconds = 1000.0 / 60;
TimerId timer = 0;

}

void Animator::start(Ref<Tween> tween, double seconds)
{
    tween->start_ = Clock::now();
    tween->length_ = seconds * 1000;
    running().push_back(std::move(tween));
    if (timer == 0)
        timer = every(pictureMilliseconds, nullptr, step);
}

void Animator::step()
{
    const auto all = running();
    const double now = Clock::now();
    for (const Ref<Tween>& tween : all) {
        if (!tween->running_)
            continue;
        const double part = tween->length_ > 0 ? (now - tween->start_) / tween->length_ : 1;
        // The clock's rounding must not cost an animation one more picture.
        if (!Loop::event("animation", [&] { part >= 1 - 1e-9 ? tween->finish() : tween->show(part); }))
            tween->stop();
    }
    std::erase_if(running(), [](const Ref<Tween>& tween) { return !tween->running_; });
    if (running().empty()) {
        cancel(timer);
        timer = 0;
    }
}

bool Animator::busy()
{
    return !running().empty();
}

void Animator::stopAll()
{
    for (const Ref<Tween>& tween : std::vector(running()))
        tween->stop();
}
