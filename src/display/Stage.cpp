#include "display/Stage.h"

#include "display/Canvas.h"
#include "display/TextField.h"
#include "platform/Timings.h"

namespace {

constexpr double tickMilliseconds = 1000.0 / 30;
constexpr double pictureMilliseconds = 1000.0 / 60;
constexpr int picturesAwake = 10; // after the last change
constexpr double doubleTapReach = 40;
constexpr double roll = 10; // of a finger that rests
constexpr double shortestDrag = 20; // one that taps quickly may roll further, and still presses its button

class ScreenCanvas final : public Canvas {
public:
    explicit ScreenCanvas(std::uint64_t progress)
        : Canvas(Screen::density(), {0, 0, double(Screen::width()), double(Screen::height())})
        , progress_(progress)
    {
    }
    std::uint64_t progress() const override { return progress_; }
    std::uint64_t lastGround = 0;

protected:
    void put(Pixels& pixels, const Rect& rect, const Layer& layer) override
    {
        const Matrix& m = layer.matrix;
        const Point centre = m.apply(Point {rect.x + rect.width / 2, rect.y + rect.height / 2});
        const double width = std::hypot(m.a, m.b) * rect.width, height = std::hypot(m.c, m.d) * rect.height;
        Screen::Place place {centre.x - width / 2, centre.y - height / 2, width, height};
        place.degrees = std::atan2(m.b, m.a) * 180 / M_PI;
        place.flipped = m.a * m.d - m.b * m.c < 0;
        if (std::abs(std::abs(place.degrees) - 180) < 1e-9) {
            place.degrees = 0;
            place.mirrored = true;
            place.flipped = !place.flipped;
        }
        place.alpha = layer.alpha;
        ++progress_;
        if (Screen::show(pixels, place, {layer.clip.x, layer.clip.y, layer.clip.width, layer.clip.height}))
            lastGround = progress_;
    }

private:
    std::uint64_t progress_;
};

}

Ref<Stage> Stage::open(Screen::Kind kind, int width, int height)
{
    const Ref<Stage> stage = Ref<Stage>::adopt(new Stage);
    stage->name = "stage";
    stage->paintsByItself = !Clock::byHand();
    stage->stageChanged(stage.get());
    Screen::open(kind, *stage);
    Screen::size(width, height);
    every(tickMilliseconds, stage.get(), [stage = stage.get()] { stage->tick(); });
    stage->wake();
    return stage;
}

Stage::~Stage()
{
    clear(); // what lives on, held by an animation or a timer, must not know it any more
    Screen::close();
}

int Stage::stageWidth() const
{
    return Screen::width();
}

int Stage::stageHeight() const
{
    return Screen::height();
}

void Stage::resize(int width, int height)
{
    Screen::size(width, height);
    wantPicture();
}

// --- Time and pictures ----------------------------------------------------------------------------------------------

// Everything that wants the tick, the outer ones first.
void Stage::findTicking(const Container& container, std::vector<Ref<DisplayObject>>& into)
{
    for (const Ref<DisplayObject>& child : container.children_) {
        if (child->calm_)
            continue;
        const std::size_t before = into.size();
        if (child->wantsTicks())
            into.push_back(child);
        if (const Container* const inner = child->asContainer())
            findTicking(*inner, into);
        child->calm_ = into.size() == before;
    }
}

// On a slow device the ticks come late, one after the other. What plays then goes on by several frames at once, so that it takes
// no longer. After a single stop, as when a room opens, it does not jump.
int Stage::framesSinceTick()
{
    constexpr int most = 10;
    const double now = Clock::now();
    framesOwed_ += (now - std::exchange(tickedWhen_, now)) / tickMilliseconds;
    framesATick_ = std::clamp(int(framesOwed_ + 1e-6), 1, std::min(framesATick_ + 1, most));
    framesOwed_ = std::clamp(framesOwed_ - framesATick_, -1.0, 1.0);
    return framesATick_;
}

void Stage::tick()
{
    const int frames = framesSinceTick();
    deliverMove();
    // What is covered changes without a word, and where no pictures are drawn nobody knows any more what is.
    if (std::exchange(changedSinceTick_, false) || !paintsByItself)
        taps_.look(*this);
    if (changed_ || onPicture.heard())
        wake();
    std::vector<Ref<DisplayObject>> ticking;
    findTicking(*this, ticking);
    for (const Ref<DisplayObject>& object : ticking) {
        if (object->stage() != this)
            continue;
        Loop::event("frame", [&] {
            for (int frame = 0; frame < frames && object->stage() == this; ++frame)
                object->ticked();
        });
        Event event(events::frame);
        event.bubbles = false;
        event.target = object.get();
        object->reach(event, false);
    }
}

void Stage::wantPicture()
{
    changed_ = changedSinceTick_ = true;
    wake();
}

void Stage::wake()
{
    picturesLeft_ = picturesAwake;
    if (pictures_)
        return;
    later(
        0, this, [this] { nextPicture(); }, Through::always);
    pictures_ = every(pictureMilliseconds, this, [this] { nextPicture(); });
}

void Stage::nextPicture()
{
    Loop::event("picture", [&] { onPicture(); });
    if (paintsByItself)
        refresh();
    if (!pressed_ && !onPicture.heard() && --picturesLeft_ <= 0)
        cancel(std::exchange(pictures_, 0));
}

void Stage::draw()
{
    changed_ = true;
    refresh();
}

bool Stage::refresh()
{
    if (!changed_ || Screen::hidden()) { // it is drawn when it comes back
        timings::pictureShown();
        return false;
    }
    changed_ = false;
    const double start = timings::worked();
    Screen::begin();
    pictureBegan_ = ++progress_;
    ScreenCanvas canvas(pictureBegan_);
    paint(canvas);
    progress_ = canvas.progress();
    lastGround_ = canvas.lastGround;
    Screen::present();
    timings_.last = timings::worked() - start;
    timings_.slowest = std::max(timings_.slowest, timings_.last);
    ++timings_.pictures;
    timings::pictureShown();
    return true;
}

// --- The pointer ----------------------------------------------------------------------------------------------------

// Where nothing is, the stage itself is touched.
DisplayObject& Stage::liesAt(Point stage)
{
    const bool deaf = std::exchange(childrenDeaf, false);
    DisplayObject* const found = Container::touched(stage);
    childrenDeaf = deaf;
    return found ? *found : *this;
}

DisplayObject* Stage::touched(Point stage)
{
    return childrenDeaf ? this : &liesAt(stage);
}

void Stage::tellPointer(events::Type type, const Ref<DisplayObject>& target, const Ref<DisplayObject>& related, bool bubbles)
{
    Event event(type);
    event.at = pointer_;
    event.related = related.get();
    event.bubbles = bubbles;
    const bool acts = type == events::press || type == events::release || type == events::click || type == events::doubleTap;
    acts ? act(event, target) : target->dispatch(event);
}

void Stage::act(Event& event, const Ref<DisplayObject>& target)
{
    inHand_ = target;
    target->dispatch(event);
    inHand_ = {};
}

// Tells what the pointer left and what it came to. Some of what it was over may be gone or stand elsewhere by now.
void Stage::hover(const Ref<DisplayObject>& now)
{
    using Path = std::vector<Ref<DisplayObject>>;
    Path left, entered;
    for (const Weak<DisplayObject>& one : under_)
        if (const Ref<DisplayObject> object = one.lock())
            left.push_back(object);
    for (Ref<DisplayObject> outer = now; outer; outer = outer->parent())
        entered.push_back(outer);
    under_.assign(entered.begin(), entered.end());
    const Ref<DisplayObject> before = left.empty() ? nullptr : left.front();
    const auto isIn
        = [](const Path& path, const Ref<DisplayObject>& one) { return std::find(path.begin(), path.end(), one) != path.end(); };

    if (before && before != now)
        tellPointer(events::out, before, now);
    for (const Ref<DisplayObject>& one : left)
        if (!isIn(entered, one))
            tellPointer(events::rollOut, one, now, false);
    if (before != now)
        tellPointer(events::over, now, before);
    for (auto one = entered.rbegin(); one != entered.rend(); ++one)
        if (!isIn(left, *one))
            tellPointer(events::rollOver, *one, before, false);
}

// A finger that has only rolled means what it came down on, as long as that still lies there.
bool Stage::onlyRolled() const
{
    return std::hypot(pointer_.x - pressedAt_.x, pointer_.y - pressedAt_.y) <= roll;
}

Ref<DisplayObject> Stage::meant()
{
    const Ref<DisplayObject> first = pressedOn_.lock();
    return first && onlyRolled() && touched(pressedAt_) == first ? first : Ref<DisplayObject>(touched(pointer_));
}

void Stage::deliverMove()
{
    if (!moved_)
        return;
    moved_ = false;
    const Ref<DisplayObject> target = meant();
    hover(target);
    if (const Ref<TextField> field = focus(); field && pressed_ && pressedOn_.peek() == field.get() && !onlyRolled())
        field->fingered(events::move, field->pointer());
    tellPointer(events::move, target);
}

void Stage::pointerMoved(double x, double y)
{
    pointer_ = {x, y};
    moved_ = true;
    wake();
}

void Stage::pointerPressed(double x, double y)
{
    pointerMoved(x, y);
    deliverMove();
    pressed_ = true;
    const Ref<DisplayObject> target = touched(pointer_);
    const bool takes = taps_.press(*this, pointer_);
    pressedOn_ = takes ? target : nullptr;
    pressedAt_ = pointer_;
    if (!takes)
        return;
    if (const Ref<TextField> field = focus(); field && target != field)
        focus(nullptr);
    if (const Ref<TextField> field = target.as<TextField>(); field && field->input()) {
        focus(field);
        field->fingered(events::press, field->pointer());
    }
    tellPointer(events::press, target);
}

void Stage::pointerReleased(double x, double y)
{
    if (Point {x, y} != pointer_)
        pointerMoved(x, y);
    deliverMove();
    pressed_ = false;
    if (std::hypot(pointer_.x - pressedAt_.x, pointer_.y - pressedAt_.y) > shortestDrag)
        taps_.end();
    const Ref<DisplayObject> target = meant();
    const bool clicked = pressedOn_.lock() == target;
    pressedOn_ = {};
    hover(target); // what the press brought up may have come between the finger and its button
    tellPointer(events::release, target);
    if (!clicked)
        return;
    if (onlyRolled())
        pointer_ = pressedAt_;
    if (const Ref<TextField> field = target.as<TextField>())
        field->fingered(events::click, field->pointer());
    const bool second = Clock::now() - clickedWhen_ <= doubleTapMilliseconds && clickedOn_.lock() == target
        && std::hypot(pointer_.x - clickedAt_.x, pointer_.y - clickedAt_.y) <= doubleTapReach;
    clickedOn_ = second ? nullptr : target;
    clickedAt_ = pointer_;
    clickedWhen_ = Clock::now();
    tellPointer(events::click, target);
    if (second)
        tellPointer(events::doubleTap, target);
}

// What it held stays where it is: nothing is tapped, and nothing beneath it hears that it was let go there.
void Stage::pointerLost()
{
    if (!pressed_)
        return;
    deliverMove();
    pressed_ = false;
    pressedOn_ = {};
    taps_.end();
    hover(this);
    tellPointer(events::release, this);
}

void Stage::answered(double asked)
{
    if (taps_.answered(asked))
        pressedOn_ = {}; // by a finger that is down already
}

// No finger comes down: only what scrolls hears it.
void Stage::wheelTurned(double notches)
{
    if (pressed_)
        return;
    taps_.end(); // what lies there now he has brought there himself, as by a drag
    Event event(events::wheel, notches);
    event.at = pointer_;
    Ref<DisplayObject>(touched(pointer_))->dispatch(event);
}

// --- The keyboard ---------------------------------------------------------------------------------------------------

Ref<TextField> Stage::focus() const
{
    return focus_.lock();
}

void Stage::focus(Ref<TextField> field)
{
    const Ref<TextField> before = focus_.lock();
    if (before == field)
        return;
    focus_ = field;
    for (const Ref<TextField>& one : {before, field})
        if (one)
            one->focusMoved();
    if (before)
        before->dispatch(Event(events::focusOut));
    if (focus_.lock() != field)
        return; // its listener moved the focus on
    if (!field) {
        Screen::stopTyping();
        return;
    }
    const Rect box = field->toStage().apply(field->boundsIn(nullptr));
    Screen::startTyping(box.x, box.y, box.width, box.height);
    field->dispatch(Event(events::focusIn));
}

void Stage::keyPressed(const std::string& key, bool shift, bool control)
{
    const Ref<TextField> field = focus();
    Event event(events::key);
    event.text = key;
    event.shift = shift;
    event.control = control;
    Ref<DisplayObject> target = field;
    if (!target)
        target = this;
    if (!childrenDeaf || key == "back") // what holds the finger holds Enter and the shortcuts; the field still takes text
        act(event, target);
    if (key == "back")
        onBack();
    else if (field && !event.keptFromField)
        field->key(key, shift, control);
}

void Stage::typed(const std::string& text)
{
    if (const Ref<TextField> field = focus())
        field->typed(text);
}

void Stage::composing(const std::string& text, int caret)
{
    if (const Ref<TextField> field = focus())
        field->composing(text, caret);
}
