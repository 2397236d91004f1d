#include "common/kit/lists/TouchScrollPane.h"

#include "common/GameEvent.h"
#include "display/Art.h"
#include "display/Stage.h"

Ref<Bitmap> TouchScrollPane::bit;
Weak<TouchScrollPane> TouchScrollPane::bitOf;

namespace {

constexpr double tickMilliseconds = 1000.0 / 30;
constexpr double shortestThumb = 24; // a thumb of a very long list can still be seen
constexpr double flying = 10; // pixels still to go at which a finger only catches the content
constexpr double resting = 150; // milliseconds without a move, after which letting go is no flick
constexpr double longestPicture = 4096;

double within(double value, double least, double most)
{
    return std::max(least, std::min(value, most));
}

}

TouchScrollPane::TouchScrollPane()
{
    view_ = add(make<Container>());
    for (Axis* axis : {&across_, &down_})
        axis->thumb = make<ScrollBar>("Source_ScrollBar");
    on(GameEvent::MOUSE_DOWN, this, [this](Event& event) { pressed(event); });
    on(events::wheel, this, [this](Event& event) { wheeled(event); });
}

// --- Content and size -----------------------------------------------------------------------------------------------

Ref<TouchScrollPane> TouchScrollPane::downOver(const DisplayObject& guide)
{
    const Ref<TouchScrollPane> pane = make<TouchScrollPane>();
    pane->horizontalScrollPolicy = OFF;
    pane->setScroll(guide.x(), guide.y(), guide.width(), guide.height());
    return pane;
}

Ref<TouchScrollPane> TouchScrollPane::acrossOver(const DisplayObject& guide)
{
    const Ref<TouchScrollPane> pane = make<TouchScrollPane>();
    pane->verticalScrollPolicy = OFF;
    pane->setScroll(guide.x(), guide.y(), guide.width(), guide.height());
    return pane;
}

void TouchScrollPane::source(Ref<DisplayObject> content)
{
    if (source_ && source_ != content) {
        showContent();
        if (source_->parent() == view_.get())
            source_->leave();
    }
    source_ = std::move(content);
    if (source_) {
        source_->place(0, 0);
        if (source_->parent() != view_.get())
            view_->add(source_);
    }
    initBar();
    update();
}

void TouchScrollPane::setScroll(double x, double y, double width, double height)
{
    place(x, y);
    setSize(width, height);
}

void TouchScrollPane::setSize(double width, double height)
{
    if (width < 1 || height < 1)
        return;
    this->width(width);
    this->height(height);
    if (source_)
        update();
}

void TouchScrollPane::width(double width)
{
    given_.width = port_.width = std::trunc(std::max(0.0, width));
    if (view_->clipRect())
        show(port_.x, port_.y);
}

void TouchScrollPane::height(double height)
{
    given_.height = port_.height = std::trunc(std::max(0.0, height));
    if (view_->clipRect())
        show(port_.x, port_.y);
}

void TouchScrollPane::update(bool reset)
{
    updateCacheBitmap();
    if (!source_ || source_->width() < 1 || source_->height() < 1) {
        for (Axis* axis : {&across_, &down_})
            axis->bar()->leave();
        if (backdrop_)
            backdrop_->leave();
        return;
    }
    // Content that begins a little off the origin is still shown to its end. The width first: its bar takes some of the height.
    port_.width = given_.width;
    port_.height = given_.height;
    const Rect content = source_->bounds();
    findRange(across_, content.right());
    findRange(down_, content.bottom());
    cancel(fadeTimer_);
    fadeTimer_ = later(700, this, [this] { fadeBars(); });

    if (drawBg) {
        if (!backdrop_) {
            backdrop_ = make<Bitmap>(make<Pixels>(100, 100));
            backdrop_->alpha(0); // caught by the finger, and nothing to draw
        }
        backdrop_->size(content.right(), content.bottom());
        if (view_->indexOf(backdrop_.get()) != 0)
            view_->insert(backdrop_, 0);
    } else if (backdrop_) {
        backdrop_->leave();
    }
    if (reset)
        refreshPane();
    else
        show(port_.x, port_.y);
    pointMove(pointMove_);
}

void TouchScrollPane::follow()
{
    update(false);
    for (Axis* axis : {&across_, &down_})
        if (!dragging_ && !moving_ && port_.*axis->start > axis->max) // what the finger moves comes back by itself
            moveTo(*axis, axis->max);
}

void TouchScrollPane::refreshPane()
{
    stopTravel();
    lock = false;
    if (!dragging_)
        showContent();
    moveTo(across_, 0);
    moveTo(down_, 0);
}

// --- Bars -----------------------------------------------------------------------------------------------------------

Ref<ScrollBar> TouchScrollPane::Axis::bar() const
{
    return track ? track : thumb;
}

void TouchScrollPane::initBar()
{
    for (Axis* axis : {&across_, &down_}) {
        axis->bar()->leave();
        if (!isDisBar)
            continue;
        if (isDisBarBg) {
            if (!axis->track)
                axis->track = make<ScrollBar>("Source_ScrollBarBg");
            axis->track->add(axis->thumb);
            axis->thumb->x(std::floor((axis->track->thickness() - axis->thumb->thickness()) / 2));
        } else {
            axis->thumb->leave();
            axis->track = nullptr;
        }
        axis->thumb->rotation(0);
        axis->bar()->rotation(axis == &across_ ? -90 : 0);
    }
}

// How far the content goes beyond the window, and the bar that tells it.
void TouchScrollPane::findRange(Axis& axis, double content)
{
    const double length = port_.*axis.length;
    axis.max = axis.on() ? std::max(0.0, content - length) : 0;
    const Ref<ScrollBar> bar = axis.bar();
    if (axis.max == 0 || !isDisBar) {
        bar->leave();
        return;
    }
    const bool lies = &axis == &across_;
    const Axis& other = lies ? down_ : across_;
    const double side = port_.*other.length = given_.*other.length - bar->thickness() + barGap;
    bar->place(lies ? 0 : side + barGap, lies ? side + barGap + bar->thickness() : 0);
    if (axis.track)
        axis.track->length(length);
    axis.full = std::min(length, std::max(shortestThumb, length * length / content));
    placeThumb(axis);
    add(bar);
}

// At an end that the content has left behind, the thumb gets shorter.
void TouchScrollPane::placeThumb(Axis& axis)
{
    const double position = port_.*axis.start, length = port_.*axis.length;
    if (!isDisBar || axis.max == 0 || length <= 0)
        return;
    const double beyond = std::max({0.0, position - axis.max, axis.min - position});
    const double shown = axis.full * std::max(0.0, 1 - beyond / length);
    const double offset = position > axis.max ? length - shown : std::max(0.0, (length - axis.full) * position / axis.max);
    axis.thumb->length(shown);
    if (!axis.track && &axis == &across_)
        axis.thumb->x(offset);
    else
        axis.thumb->y(offset);
}

void TouchScrollPane::showBars()
{
    if (!isDisBar)
        return;
    for (Axis* axis : {&across_, &down_}) {
        if (!axis->on())
            continue;
        if (axis->fade)
            axis->fade->stop();
        axis->bar()->alpha(1);
    }
}

void TouchScrollPane::fadeBars()
{
    if (!isHideBar || !isDisBar || release_)
        return; // a finger that is down keeps them
    for (Axis* axis : {&across_, &down_}) {
        const Ref<ScrollBar> bar = axis->bar();
        if (axis->fade)
            axis->fade->stop();
        if (bar->stage())
            axis->fade = Tween::to(bar, 0.8, {.alpha = 0});
        else
            bar->alpha(0);
    }
}

// --- Position -------------------------------------------------------------------------------------------------------

void TouchScrollPane::moveTo(Axis& axis, double position)
{
    if (!axis.on())
        return;
    if (!moving_)
        position = within(position, axis.min, axis.max);
    const double before = std::exchange(port_.*axis.start, position);
    placeThumb(axis);
    if (!lock || moving_)
        show(port_.x, port_.y);
    if (const auto tell = axis.moved)
        tell(position - before);
    if (!dispatchEvents || (&axis == &down_ && axis.moved))
        return;
    Event event(events::scroll, {{"direction", axis.name}, {"delta", position - before}, {"position", position}});
    event.bubbles = false;
    dispatch(event);
}

// On whole pixels of the device: all that stands in a row then moves in the same picture.
void TouchScrollPane::show(double x, double y)
{
    const double density = Screen::density();
    const auto whole = [density](double units) { return std::round(units * density) / density; };
    view_->clipRect(Rect {whole(x), whole(y), port_.width, port_.height});
}

void TouchScrollPane::pushedBy(const Ref<DisplayObject>& arrow, double way)
{
    arrow->button = true;
    arrow->on(events::press, this, [this](Event& press) { pressed(press); });
    arrow->on(events::click, this, [this, way] {
        if (!moving_) // else he has dragged it
            push(across_, port_.x + way);
    });
}

void TouchScrollPane::push(Axis& axis, double target)
{
    if (moveGap >= minGap)
        target = std::round(target / moveGap) * moveGap;
    target = within(target, axis.min, axis.max);
    across_.step = down_.step = 0;
    travel(&axis == &across_ ? Point {target, port_.y} : Point {port_.x, target}, duration, [this] { finish(); });
}

// A notch moves it by some rows, or by a page where it snaps to them. At its end the list around it has its turn.
void TouchScrollPane::wheeled(Event& event)
{
    constexpr double someRows = 80;
    Axis& axis = down_.max > 0 ? down_ : across_;
    const bool pages = moveGap >= minGap;
    const double notches = event.data.number(), from = wheelTo_.value_or(port_.*axis.start);
    const double target = within(from + (pages ? std::copysign(moveGap, notches) : notches * someRows), axis.min, axis.max);
    if (!scrollEnable || target == port_.*axis.start)
        return;
    event.stop();
    if (pages && wheelTo_)
        return;
    for (const events::Type type : {events::press, events::release}) { // of a finger that touches nothing in it
        Event finger(type);
        finger.at = event.at;
        dispatch(finger);
    }
    if (!stage())
        return;
    push(axis, target);
    wheelTo_ = target;
}

// --- The finger -----------------------------------------------------------------------------------------------------

void TouchScrollPane::pressed(Event& event)
{
    if (!scrollEnable || !stage())
        return;
    stopTravel();
    showBars();
    across_.step = down_.step = 0;
    pointer_ = event.at;
    movedAt_ = Clock::now();
    lock = true;
    ahead_ = false;
    moves_ = stage()->on(GameEvent::MOUSE_MOVE, this, [this](Event& move) { moved(move); });
    // On the way down: whatever happens below, a finger that has left is heard of.
    release_ = stage()->onCapture(GameEvent::MOUSE_UP, this, [this] { released(); });
    pictures_ = stage()->onPicture.add(this, [this] { followFinger(); });
}

void TouchScrollPane::moved(Event& event)
{
    const double dx = event.at.x - pointer_.x, dy = event.at.y - pointer_.y;
    pointer_ = event.at;
    // Letting go ends the last step early. What it lacks of a whole one comes from the step before, so that a flick is as
    // strong as the finger was fast.
    const double missing = within(1 - (Clock::now() - movedAt_) / tickMilliseconds, 0, 1);
    movedAt_ = Clock::now();
    across_.step = dx + across_.step * missing;
    down_.step = dy + down_.step * missing;
    if (!dragging_) {
        if (std::abs(dx) < minRespond && std::abs(dy) < minRespond)
            return;
        beginDrag();
    }
    moving_ = true;
    if (dx != 0)
        moveTo(across_, followed(across_, dx));
    if (dy != 0)
        moveTo(down_, followed(down_, dy));
    moving_ = false;
    event.stop();
}

// Where the content goes with the finger; past an end it follows at half speed, there and back.
double TouchScrollPane::followed(const Axis& axis, double step) const
{
    const double position = port_.*axis.start;
    if (!axis.on())
        return position;
    const auto beyond = [&axis](double at) { return at - within(at, axis.min, axis.max); };
    const double finger = position + beyond(position) - step;
    return finger - beyond(finger) / 2;
}

void TouchScrollPane::beginDrag()
{
    dragging_ = true;
    childrenDeaf = true; // what lies under the finger when it leaves is not pressed
    if (!cacheAsBitmap2_ || !bit || !source_)
        return;
    if (bitOf.peek() != this) {
        const double density = Screen::density();
        const Rect area = source_->boundsIn(nullptr);
        const bool fits = std::min(area.width, area.height) >= 1 && std::max(area.width, area.height) * density <= longestPicture;
        bit->pixels(fits ? snapshot(*source_, density) : nullptr, density);
        bit->place(area.x, area.y);
        bitOf = this;
    }
    if (!bit->pixels())
        return;
    view_->add(bit);
    source_->visible(false);
    pictured_ = true;
}

// Moves are told 30 times a second; the pictures between them show the content where the finger is by now.
void TouchScrollPane::followFinger()
{
    if (!stage() || !view_->clipRect())
        return;
    const Point now = stage()->pointerPlace();
    const double dx = now.x - pointer_.x, dy = now.y - pointer_.y;
    const bool drags = dragging_ || std::max(std::abs(dx), std::abs(dy)) >= minRespond;
    if (!drags && !ahead_)
        return;
    ahead_ = drags;
    show(followed(across_, drags ? dx : 0), followed(down_, drags ? dy : 0));
}

void TouchScrollPane::released()
{
    moves_.remove();
    release_.remove();
    pictures_.remove();
    if (!std::exchange(dragging_, false)) {
        lock = false;
        showContent();
        fadeBars();
        if (view_->clipRect())
            show(port_.x, port_.y); // a place given while the finger was down
        return;
    }
    if (Clock::now() - movedAt_ > resting)
        across_.step = down_.step = 0;
    const bool still = std::max(std::abs(across_.step), std::abs(down_.step)) < minRespond;
    if (still && moveGap < minGap)
        springBack();
    else
        glide();
}

// --- After the finger -----------------------------------------------------------------------------------------------

double TouchScrollPane::glideTarget(const Axis& axis)
{
    double target = port_.*axis.start - std::copysign(axis.step * axis.step * glideRate, axis.step);
    if (moveGap >= minGap) {
        pos_ = axis.max == 0 ? 0 : static_cast<int>(target / moveGap + 0.5);
        target = pos_ * moveGap;
    }
    return within(target, std::trunc(axis.min), std::trunc(axis.max));
}

void TouchScrollPane::glide()
{
    Point target {port_.x, port_.y};
    if (across_.on())
        target.x = glideTarget(across_);
    if (down_.on())
        target.y = glideTarget(down_);
    updatePoint(target.x);
    travel(target, duration, [this] { springBack(); });
}

void TouchScrollPane::springBack()
{
    Point target {port_.x, port_.y};
    if (across_.on())
        target.x = within(target.x, across_.min, across_.max);
    if (down_.on())
        target.y = within(target.y, down_.min, down_.max);
    across_.step = down_.step = 0;
    if (target == Point {port_.x, port_.y})
        finish();
    else
        travel(target, duration * 0.8, [this] { finish(); });
}

// Slows down towards the target. It starts as fast as the finger was, so that nobody sees where the finger let go.
void TouchScrollPane::travel(Point target, double seconds, Task end)
{
    const auto slowing = [seconds](double step, double way) {
        const double fingerWay = -step * seconds * 1000 / tickMilliseconds;
        return way == 0 ? 3 : within(fingerWay / way, 2, 8);
    };
    const Point from {port_.x, port_.y}, way {target.x - from.x, target.y - from.y};
    const double slowingX = slowing(across_.step, way.x), slowingY = slowing(down_.step, way.y);
    moving_ = true;
    travel_ = Tween::number(
        this, 0, 1, seconds,
        [=, this](double part) {
            const Point left {way.x * std::pow(1 - part, slowingX), way.y * std::pow(1 - part, slowingY)};
            // A finger that catches flying content presses nothing in it.
            childrenDeaf = std::max(std::abs(left.x), std::abs(left.y)) > flying;
            moveTo(across_, target.x - left.x);
            if (moving_)
                moveTo(down_, target.y - left.y);
        },
        Ease::linear,
        [this, end = std::move(end)] {
            moving_ = false;
            end();
        });
}

// It rests: whom it tells of its moves may be gone before it is.
void TouchScrollPane::leftStage()
{
    moves_.remove();
    release_.remove();
    pictures_.remove();
    dragging_ = lock = false;
    stopTravel();
    showContent();
    Container::leftStage();
}

void TouchScrollPane::stopTravel()
{
    if (travel_)
        travel_->stop();
    travel_ = nullptr;
    wheelTo_.reset();
    moving_ = false;
}

void TouchScrollPane::finish()
{
    travel_ = nullptr;
    wheelTo_.reset();
    lock = false;
    showContent();
    fadeBars();
    if (const Task tell = moveFinish)
        tell();
    updatePoint(port_.x);
}

// --- Pages ----------------------------------------------------------------------------------------------------------

void TouchScrollPane::pos(int page)
{
    if (page < 1)
        return;
    pos_ = page - 1;
    if (moveGap <= 0)
        return;
    for (Axis* axis : {&across_, &down_})
        if (std::floor(axis->max / moveGap + 0.5) >= pos_)
            moveTo(*axis, pos_ * moveGap);
}

int TouchScrollPane::maxPos() const
{
    return moveGap > 0 ? static_cast<int>(maxHorizontalScrollPosition / moveGap + 1) : 0;
}

void TouchScrollPane::pointMove(bool pages)
{
    pointMove_ = pages;
    if (!pages)
        return;
    isDisBar = false;
    for (Axis* axis : {&across_, &down_})
        axis->bar()->leave();
    moveGap = port_.width;
    const double whole = view_->extent().width;
    if (port_.width < 1 || whole <= port_.width + mimPoint) {
        if (dots_)
            dots_->leave();
        return;
    }
    const int count = static_cast<int>(whole / port_.width) + (std::fmod(whole, port_.width) > mimPoint);
    if (!dots_) {
        dots_ = make<Container>();
        dots_->deaf = true;
    }
    while (dots_->count() < count)
        dots_->add(art::make("Common_point"));
    const Ref<DisplayObject> first = dots_->at(0);
    const double gap = first->width() + pointGap;
    for (int i = 0; i < dots_->count(); ++i) {
        dots_->at(i)->x(i * gap);
        dots_->at(i)->visible(i < count);
    }
    dots_->place((port_.width - (count * gap - pointGap)) / 2, port_.height - 10 - first->height());
    add(dots_);
    updatePoint(port_.x);
}

void TouchScrollPane::updatePoint(double position)
{
    if (!dots_ || !dots_->parent())
        return;
    const int current = static_cast<int>(position / port_.width) + (std::fmod(position, port_.width) > mimPoint);
    for (int i = 0; i < dots_->count(); ++i)
        dots_->at(i).as<Clip>()->stopAt(i == current ? 2 : 1);
}

// --- The picture that is dragged ------------------------------------------------------------------------------------

void TouchScrollPane::cacheAsBitmap2(bool on)
{
    cacheAsBitmap2_ = on;
    if (on && !bit)
        bit = make<Bitmap>();
    if (on || !bit)
        return;
    bit->leave();
    bit = nullptr;
    showContent();
}

// The picture is made when it is dragged next.
void TouchScrollPane::updateCacheBitmap()
{
    if (bitOf.peek() == this)
        bitOf = {};
}

void TouchScrollPane::showContent()
{
    childrenDeaf = false;
    if (!std::exchange(pictured_, false))
        return;
    source_->visible(true);
    if (bit && bit->parent() == view_.get())
        bit->leave();
}
