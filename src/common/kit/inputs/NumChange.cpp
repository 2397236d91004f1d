/*
 * Steps a number between two bounds by click, by holding a button or by dragging along a line. All
 * three end in setNum, which clamps the value, writes it to the owner's field and reports a
 * change. A held button starts a timer, then a run that follows the easing curve frame by frame,
 * until stop ends it at the bound, on release or when the pointer leaves.
 */
#include "common/kit/inputs/NumChange.h"

#include "common/GameEvent.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"

namespace {

constexpr double ridge = 12; // between two ridges of the line

// A task may replace itself while it runs.
void run(const Task& task)
{
    if (const Task kept = task)
        kept();
}

}

NumChange::NumChange()
    : u_(add(art::make("NumChangeBtn")))
{
    add_ = u_->child<Clip>("btn_add");
    cut_ = u_->child<Clip>("btn_cut");
    line_ = u_->child<Clip>("numChangeLine");
    for (const Ref<Clip>& part : {add_, cut_, line_})
        ObjUtil::setButton(part);
    ObjUtil::sinkWhenPressed(*add_, add_->child<Clip>("face"));
    ObjUtil::sinkWhenPressed(*cut_, cut_->child<Clip>("face"));
    // The ridges are a window on a longer row of them, which the finger moves.
    line_->child<Clip>("ridges")->clipRect(Rect {0, 0, 11 * ridge, 20});
    accelFun = [](double t, double begin, double change, double duration) {
        return begin + change - change * std::cos(t / duration * M_PI / 2);
    };
    u_->on(GameEvent::CLICK, this, [this](Event& event) {
        finger_.reset();
        if (event.target == add_.get())
            step(1, addBtnfun);
        else if (event.target == cut_.get())
            step(-1, subBtnfun);
    });
    u_->on(GameEvent::MOUSE_DOWN, this, [this](Event& event) { pressed(event); });
    u_->on(GameEvent::MOUSE_OUT, this, [this](Event& event) { out(event); });
    on(events::removed, [this] { stop(); });
    line_->on(GameEvent::MOUSE_MOVE, this, [this](Event& event) { moved(event); });
}

void NumChange::init(const Ref<TextField>& field, int min, int max, double x, double y, double pixelsPerStep, Task add,
    Task subtract, Task leaveLine)
{
    tx = field;
    minNum = static_cast<unsigned>(std::max(0, min));
    maxNum = static_cast<unsigned>(std::max(0, max));
    fractor = pixelsPerStep;
    addBtnfun = std::move(add);
    subBtnfun = std::move(subtract);
    moveOutFun = std::move(leaveLine);
    place(x, y);
    setNum(minNum);
}

void NumChange::num(unsigned value)
{
    num_ = value;
    if (tx)
        tx->text(std::to_string(value));
}

bool NumChange::setNum(double value)
{
    // Clamped as a double, so 0 - 1 is raised to the minimum instead of wrapping round as an
    // unsigned number would.
    const auto within = static_cast<unsigned>(std::min<double>(std::max<double>(value, minNum), maxNum));
    if (within == num_)
        return false;
    num(within);
    if (onChange)
        ::run(onChange);
    else if (tx)
        tx->dispatch(Event(events::change));
    return true;
}

void NumChange::step(int by, const Task& tell)
{
    if (setNum(static_cast<double>(num_) + by))
        ::run(tell);
}

// --- Held buttons ---------------------------------------------------------------------------------------------------

void NumChange::pressed(Event& event)
{
    stop();
    const int direction = event.target == add_.get() ? up : event.target == cut_.get() ? down : 0;
    if (direction == 0 || !stage())
        return;
    finger_.reset();
    // Caught on the stage, so letting go anywhere ends the run, not just over the button.
    release_ = stage()->onCapture(GameEvent::MOUSE_UP, this, [this] { stop(); });
    tid_ = later(delay, this, [this, direction] { start(direction); });
}

void NumChange::start(int direction)
{
    if (direction != up && direction != down)
        return;
    state_ = direction;
    begin_ = num_;
    change_ = (direction == up ? maxNum : minNum) - begin_;
    t_ = 0;
    // Half a frame for each unit, up to maxDuration: 98 to go takes 49 frames. With 0 or 1 to go
    // the duration is 0, which the curve can't divide by, so the number is set at once.
    duration_ = std::min<double>(std::floor(std::abs(change_) * 0.5), maxDuration);
    if (duration_ > 0) {
        frames_ = on(events::frame, [this] { run(); });
        return;
    }
    setNum(begin_ + change_);
    stop();
}

void NumChange::run()
{
    ++t_;
    const double value = std::floor(accelFun(t_, begin_, change_, duration_) + 0.5);
    setNum(value);
    // The owner may have moved a bound during the run; the curve still aims at the old one, so a
    // value past the new one ends it.
    if (value < minNum || value > maxNum || t_ >= duration_)
        stop();
}

void NumChange::stop()
{
    cancel(std::exchange(tid_, 0));
    release_.remove();
    frames_.remove();
    // A press shorter than the delay never set state_, so nobody is told here; the click handler
    // does that. Clearing state_ first keeps a task that calls stop again from running twice.
    const int ended = std::exchange(state_, 0);
    if (ended != 0)
        ::run(ended == up ? addBtnfun : subBtnfun);
}

// --- The line -------------------------------------------------------------------------------------------------------

void NumChange::moved(Event& event)
{
    if (!stage() || !stage()->pointerDown()) {
        finger_.reset(); // no finger is on the screen
        return;
    }
    const double before = finger_.value_or(event.at.x), way = event.at.x - before;
    finger_ = event.at.x;
    if (way == 0)
        return;
    const auto ridges = line_->child<Clip>("ridges");
    const Rect window = *ridges->clipRect();
    // The ridges repeat every 12 pixels. Adding 100 of them keeps the remainder positive: from 3,
    // a way of 5 gives 10, not -2.
    ridges->clipRect(Rect {std::fmod(window.x - way + 100 * ridge, ridge), window.y, window.width, window.height});
    // Rounded up, so the smallest move counts: at 4 pixels a step, 5 pixels make 2 steps and 1
    // pixel makes 1.
    setNum(num_ + std::copysign(std::ceil(std::abs(way) / fractor), way));
}

void NumChange::out(Event& event)
{
    finger_.reset();
    if (event.target == line_.get())
        ::run(moveOutFun);
    else if (event.target == add_.get() || event.target == cut_.get())
        stop();
}
